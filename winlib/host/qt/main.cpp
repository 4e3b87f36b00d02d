#include "winlib/host/qt/qt_host.h"

#include <QApplication>
#include <QLibraryInfo>
#include <QTranslator>

#include <clocale>
#include <cstdio>
#include <cstdlib>
#include <filesystem>

namespace
{

// Qt ends the program when it finds no display; before that it writes pages about its plug-ins.
void ReportMissingDisplay(QtMsgType type, const QMessageLogContext&, const QString&)
{
    if (type != QtFatalMsg)
        return;
    std::fputs("The laboratory needs a graphical display, and none can be reached.\n", stderr);
    std::_Exit(EXIT_FAILURE);
}

// The window layer places its windows itself, which a Wayland desktop allows only through its X server.
bool ShouldAskForX()
{
    return qEnvironmentVariableIsSet("DISPLAY") && !qEnvironmentVariableIsSet("QT_QPA_PLATFORM");
}

} // namespace

// The program's arguments are its own: Qt gets none of them.
int main(int argc, char* argv[])
{
    string program = std::filesystem::read_symlink("/proc/self/exe").string();
    argv[0] = program.data();

    char platform[] = "-platform";
    char x[] = "xcb";
    char* qtArguments[] = {argv[0], platform, x, nullptr};
    int qtCount = ShouldAskForX() ? 3 : 1;

    const QtMessageHandler usual = qInstallMessageHandler(ReportMissingDisplay);
    QGuiApplication::setHighDpiScaleFactorRoundingPolicy(Qt::HighDpiScaleFactorRoundingPolicy::Floor);
    QApplication application(qtCount, qtArguments);
    qInstallMessageHandler(usual);
    QApplication::setQuitOnLastWindowClosed(false);
    std::setlocale(LC_NUMERIC, "C"); // Qt has set the user's

    QTranslator russian; // of the file dialogs
    if (russian.load("qtbase_ru", QLibraryInfo::path(QLibraryInfo::TranslationsPath)))
        QCoreApplication::installTranslator(&russian);

    TQtHost host;
    SetHost(&host);
    const int result = OwlMain(argc, argv);
    SetHost(nullptr);
    return result;
}
