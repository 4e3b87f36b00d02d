#include "winlib/host/qt/file_question.h"

#include "winlib/host/qt/conversions.h"
#include "winlib/host/qt/event_clock.h"

#include <QFileDialog>
#include <QFileInfo>

void AskForFileName(TNativeId owner, QWidget* ownerWindow, const TFileQuestion& question)
{
    auto* dialog = new QFileDialog(ownerWindow, ToQt(question.title), QString(), ToQt(question.filter));
    dialog->setAttribute(Qt::WA_DeleteOnClose);
    dialog->setOption(QFileDialog::DontUseNativeDialog);
    dialog->setOption(QFileDialog::DontConfirmOverwrite);
    dialog->setAcceptMode(question.save ? QFileDialog::AcceptSave : QFileDialog::AcceptOpen);
    dialog->setFileMode(question.save ? QFileDialog::AnyFile : QFileDialog::ExistingFile);
    dialog->setDefaultSuffix(ToQt(question.defaultExtension));
    if (!question.path.empty()) {
        const QFileInfo path(ToQt(question.path));
        dialog->setDirectory(path.isDir() ? path.filePath() : path.path());
        if (!path.isDir())
            dialog->selectFile(path.fileName());
    }
    QObject::connect(dialog, &QDialog::finished, [dialog, owner](int result) {
        const QStringList files = dialog->selectedFiles();
        const bool chosen = result == QDialog::Accepted && !files.isEmpty();
        PostHostEvent({.kind = THostEvent::TKind::FileChosen,
                       .window = owner,
                       .time = HostTicks(),
                       .text = chosen ? files.first().toStdString() : string()});
    });
    dialog->setWindowModality(Qt::ApplicationModal);
    dialog->show();
}
