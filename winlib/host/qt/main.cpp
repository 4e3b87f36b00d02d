#include "winlib/host/qt/menu_letters.h"
#include "winlib/host/qt/qt_host.h"
#include "winlib/host/qt/scale.h"

#include <QApplication>
#include <QLibraryInfo>
#include <QTranslator>

#include <clocale>
#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <optional>

namespace
{

// Qt ends the program when it finds no display; before that it writes pages about its plug-ins.
void ReportMissingDisplay(QtMsgType type, const QMessageLogContext&, const QString&)
{
    if (type != QtFatalMsg)
        return;
    const bool lacksX = qEnvironmentVariableIsSet("WAYLAND_DISPLAY") && !qEnvironmentVariableIsSet("DISPLAY");
    std::fputs(lacksX ? "Under Wayland the laboratory needs Xwayland, which is not running.\n"
                      : "The laboratory needs a graphical display, and none can be reached.\n",
               stderr);
    std::_Exit(EXIT_FAILURE);
}

// The window layer places its windows itself, which a Wayland desktop allows only through its X server.
bool ShouldAskForX()
{
    return !qEnvironmentVariableIsSet("QT_QPA_PLATFORM");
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
    std::optional<TScaleRequest> scale(std::in_place);
    QApplication application(qtCount, qtArguments);
    scale.reset();
    qInstallMessageHandler(usual);
    QApplication::setQuitOnLastWindowClosed(false);
    std::setlocale(LC_NUMERIC, "C"); // Qt has set the user's

    QTranslator russian; // of the file dialogs
    if (russian.load("qtbase_ru", QLibraryInfo::path(QLibraryInfo::TranslationsPath)))
        QCoreApplication::installTranslator(&russian);

    TMenuLetters letters;
    application.installEventFilter(&letters);

    TQtHost host;
    SetHost(&host);
    const int result = OwlMain(argc, argv);
    SetHost(nullptr);
    return result;
}
