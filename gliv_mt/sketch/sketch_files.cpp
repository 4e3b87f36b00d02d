// Sketch files, their dialogs and messages. A file is text in code page 1251:
//
//     hjdfpopoiu3097ueh
//     0                                            the saving mode
//     SCALE ZERO_X ZERO_Y (RED, GREEN, BLUE)       with the blink colour
//
// and then four lines for each figure:
//
//     BEHAVIOUR (RED, GREEN, BLUE) WIDTH PEN_STYLE BLINKS
//     POINT_STYLE (TEXT_X, TEXT_Y)
//     REGISTERED
//     the figure's own line
//
// The script form, mode 1, has a rule and a command for each figure, and is only written.

#include "gliv_mt/mt_module.h"
#include "gliv_mt/resources.h"
#include "gliv_mt/sketch/file_properties.h"
#include "gliv_mt/sketch/ge_host_window.h"
#include "gliv_mt/sketch/sketch_context.h"
#include "gliv_mt/sketch/sketch_controller.h"
#include "winlib/controls/file_dialog.h"
#include "winlib/values/files.h"

#include <unistd.h>

namespace
{

constexpr const char* magicWord = "hjdfpopoiu3097ueh";
constexpr const char* lineEnd = "\r\n";

string ColorText(TColor color)
{
    return Format("(%d, %d, %d)", color.Red(), color.Green(), color.Blue());
}

string LookLines(const TGeGeomFigureBase& figure)
{
    const TGeFigureLook look = TGeFigureLook::Of(figure);
    return Format("%d %s %d %d %d", look.behaviour, ColorText(look.color).c_str(), look.width, look.penStyle,
                  look.blink) +
           lineEnd + Format("%d (%d, %d)", look.pointStyle, look.textX, look.textY) + lineEnd +
           Format("%d", figure.IsRegistered()) + lineEnd;
}

// What a line lacks stays as it is.
void ReadLook(const string& styleLine, const string& pointLine, TGeFigureLook& look)
{
    int red = look.color.Red(), green = look.color.Green(), blue = look.color.Blue();
    std::sscanf(styleLine.c_str(), "%d (%d, %d, %d) %d %d %d", &look.behaviour, &red, &green, &blue,
                &look.width, &look.penStyle, &look.blink);
    std::sscanf(pointLine.c_str(), "%d (%d, %d)", &look.pointStyle, &look.textX, &look.textY);
    look.color = {red, green, blue};
    look.Clamp();
}

int FirstInteger(const string& line)
{
    int number = 0;
    std::sscanf(line.c_str(), "%d", &number);
    return number;
}

std::vector<string> LinesOf(std::string_view bytes)
{
    std::vector<string> lines;
    while (!bytes.empty()) {
        const size_t end = std::min(bytes.find('\n'), bytes.size());
        lines.push_back(FromCodePage1251(bytes.substr(0, end)));
        bytes.remove_prefix(std::min(end + 1, bytes.size()));
    }
    return lines;
}

// Empty lines don't count before the figures. At the end of the file the answer is empty.
string TakeLine(std::span<const string>& lines)
{
    const auto skipEmpty = [&lines] {
        while (!lines.empty() && Trimmed(lines.front()).empty())
            lines = lines.subspan(1);
    };
    skipEmpty();
    if (lines.empty())
        return {};
    const string line(Trimmed(lines.front()));
    lines = lines.subspan(1);
    skipEmpty();
    return line;
}

// Renaming would replace such a file all the same.
bool IsWriteProtected(const string& path)
{
    const string existing = FindStoredFile(path);
    return !existing.empty() && access(existing.c_str(), W_OK) != 0;
}

} // namespace

// The mouse may have rested on the sketch while a question was asked: its previews and marks go first.
string TGeSketchController::MakeFileBytes()
{
    ReturnActiveToolToDefaultState();
    sketch_->EndSnapping();
    const bool isScript = IsScriptForm();
    string text = Format("%s%s%d%s", magicWord, lineEnd, isScript, lineEnd);
    if (isScript)
        text += string(26, '_') + lineEnd + lineEnd;
    else
        text += Format("%f %f %f ", sketch_->GetFactoredScale(), sketch_->argOrigin, sketch_->valOrigin) +
                ColorText(sketch_->GetBlinkColor()) + lineEnd;
    for (int i = 0; i < sketch_->GetNumFigures(); ++i) {
        figureIndex_->Set(static_cast<short>(std::min(i, SHRT_MAX)));
        const TGeGeomFigureBase& figure = *sketch_->GetGeFigure(i);
        text += (isScript ? WriteScriptLine(figure) : LookLines(figure) + WriteFigureLine(figure)) + lineEnd;
    }
    return ToCodePage1251(text);
}

void TGeSketchController::NoteSaved(const string& path)
{
    modified_ = false;
    SetFileName(path, false);
}

bool TGeSketchController::SaveTo(const string& path)
{
    const string bytes = MakeFileBytes();
    if (IsWriteProtected(path) || !ReplaceFile(path, bytes.data(), bytes.size()))
        return false;
    NoteSaved(path);
    return true;
}

bool TGeSketchController::Save(std::FILE* file)
{
    const string bytes = MakeFileBytes();
    if (std::fwrite(bytes.data(), 1, bytes.size(), file) != bytes.size() || std::fflush(file) != 0)
        return false;
    NoteSaved(savePath_->Get());
    return true;
}

void TGeSketchController::Read(std::FILE* file)
{
    string bytes;
    for (int byte = std::fgetc(file); byte != EOF; byte = std::fgetc(file))
        bytes += static_cast<char>(byte);
    const string path = readPath_->Get();
    if (std::ferror(file))
        return Error(MtText(TEXT_CANNOT_READ), path);
    const std::vector<string> all = LinesOf(bytes);
    std::span<const string> lines = all;
    if (TakeLine(lines) != magicWord)
        return Error(MtText(TEXT_WRONG_FORMAT), path);
    if (FirstInteger(TakeLine(lines)) == scriptForm)
        return Error(MtText(TEXT_SCRIPT_FORM), path);
    SetFileName(path, true);
    EmptySketch();
    ReadHeader(TakeLine(lines));
    ReadFigures(lines);
    modified_ = false;
}

void TGeSketchController::ReadHeader(const string& line)
{
    double scale = 0;
    TDAPoint zero;
    int red = 0, green = 0, blue = 0;
    std::sscanf(line.c_str(), "%lf %lf %lf (%d, %d, %d)", &scale, &zero.x, &zero.y, &red, &green, &blue);
    SetView(scale, std::isfinite(zero.x) && std::isfinite(zero.y) ? zero : TDAPoint());
    constexpr TIntRange range = TGeFigureLook::colorRange;
    SetBlinkColor({range.Clamp(red), range.Clamp(green), range.Clamp(blue)});
}

// Where the file ends too early, its last line stands for the missing ones.
void TGeSketchController::ReadFigures(std::span<const string> lines)
{
    const bool registeredBefore = shouldRegister_->Get();
    for (size_t first = 0; first < lines.size(); first += 4) {
        const auto line = [&](size_t n) { return lines[std::min(first + n, lines.size() - 1)]; };
        ReadLook(line(0), line(1), look_);
        shouldRegister_->Set(FirstInteger(line(2)) != 0);
        AddFigureFromText(line(3));
    }
    shouldRegister_->Set(registeredBefore);
}

string TGeSketchController::ChooseSketchFile(bool toSave) const
{
    return ChooseFile(
        GetHost(),
        {.save = toSave, .filter = MtText(TEXT_FILE_FILTER), .defaultExtension = "skt", .path = dialogPath_});
}

void TGeSketchController::SaveDialog()
{
    if (const string path = ChooseSketchFile(true); !path.empty()) {
        savePath_->Set(path);
        savePath_->Save(false);
    }
}

void TGeSketchController::ReadDialog()
{
    if (const string path = ChooseSketchFile(false); !path.empty()) {
        readPath_->Set(path);
        readPath_->Read(false);
    }
}

void TGeSketchController::SetFileName(const string& path, bool alsoSavePath)
{
    if (alsoSavePath)
        savePath_->Set(path);
    const string directory = DirectoryOf(path);
    if (directory.empty())
        return Error(MtText(TEXT_WRONG_FILE_NAME), path);
    dialogPath_ = path;
    shortName_->Set(path.substr(directory.size()));
    sketch_->GetGeHost()->CompleteProcessExt("Filename");
}

void TGeSketchController::Error(const string& format, const string& argument) const
{
    MessageBox(FormatValue(format, argument).c_str(), MtText(TEXT_ERROR).c_str(), MB_ICONEXCLAMATION);
}

int TGeSketchController::Ask(const string& text, uint buttons) const
{
    return MessageBox(text.c_str(), MtText(TEXT_ATTENTION).c_str(), buttons | MB_ICONQUESTION);
}

bool TGeSketchController::AreYouSure(const string& format, const string& argument) const
{
    const int answer = Ask(FormatValue(format, argument), MB_YESNOCANCEL);
    if (answer == IDNO)
        savePath_->Save(true);
    return answer == IDYES;
}
