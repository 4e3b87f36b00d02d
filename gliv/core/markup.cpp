#include "gliv/core/markup.h"

#include "gliv/core/drawing.h"
#include "gliv/core/geometry.h"
#include "qlmislib/colours.h"
#include "qlmislib/fonts.h"

#include <optional>

// The markup. A group of commands stands between "{" and "}"; all else is plain text. NN are two digits, and
// moves count in pixels.
//
//     L or a line end     next line
//     N  S                native font, symbol font
//     sb  si  s…          bold, of index size, plain
//     ^  _  ~             upper index, lower index, end of the index
//     E                   "*10" and an upper index
//     xNN  yNN            go to the start plus NN
//     rNN  lNN  nNN  uNN  go right, left, down, up
//     m  mD               push a mark; set the mark D, one digit
//     j  jD               go to the last pushed mark, to mark D; with x or y behind, only that coordinate
//     .  !                start of a stroke; stroke up to here, where the next one starts
//     -NN  |  >           start of a bar NN above the baseline; bar, vector arrow from there up to here
//     &…                  underlined letter
//     Ahv                 align the text at its point: h is r, c or nothing, v is t, d or nothing
//     {                   a brace
//     0 … 9  a … f        colour, but c is followed by a name, or by a letter of the palette: B F b f g r s y

namespace
{

struct TNamedColor {
    std::string_view name;
    TColor color;
};
// The hexadecimal digit is the place.
constexpr TNamedColor namedColors[] = {
    {"black", TColor(0, 0, 0)},       {"blue", TColor(0, 0, 128)},       {"green", TColor(0, 128, 0)},
    {"cyan", TColor(0, 128, 128)},    {"red", TColor(128, 0, 0)},        {"magenta", TColor(128, 0, 128)},
    {"brown", TColor(128, 128, 0)},   {"lgray", TColor(192, 192, 192)},  {"dgray", TColor(128, 128, 128)},
    {"lblue", TColor(0, 0, 255)},     {"lgreen", TColor(0, 255, 0)},     {"lcyan", TColor(0, 255, 255)},
    {"lred", TColor(255, 0, 0)},      {"lmagenta", TColor(255, 0, 255)}, {"yellow", TColor(255, 255, 0)},
    {"white", TColor(255, 255, 255)},
};

const TColor* PaletteColor(char letter)
{
    switch (letter) {
    case 'B':
        return &TColour::bkg;
    case 'F':
        return &TColour::frg;
    case 'b':
        return &TColour::bkGray;
    case 'f':
        return &TColour::frGray;
    case 'g':
        return &TColour::green;
    case 'r':
        return &TColour::red;
    case 's':
        return &TColour::blue;
    case 'y':
        return &TColour::yellow;
    default:
        return nullptr;
    }
}

bool IsDigit(char c)
{
    return c >= '0' && c <= '9';
}

// Never reads past the end of the text: there it answers 0.
class TMarkupReader
{
public:
    explicit TMarkupReader(std::string_view text) : rest_(text) {}

    bool AtEnd() const { return rest_.empty(); }
    char Peek() const { return AtEnd() ? '\0' : rest_.front(); }
    std::string_view Take(std::size_t bytes)
    {
        const std::string_view taken = rest_.substr(0, bytes);
        rest_.remove_prefix(taken.size());
        return taken;
    }
    bool TakeIf(std::string_view expected)
    {
        if (!rest_.starts_with(expected))
            return false;
        rest_.remove_prefix(expected.size());
        return true;
    }
    std::string_view TakeCharacter()
    {
        std::size_t bytes = 0;
        NextChar(rest_, bytes);
        return Take(bytes);
    }
    std::string_view TakePlainRun() { return Take(std::min(rest_.find('{'), rest_.size())); }
    std::optional<int> TakeDigit()
    {
        return IsDigit(Peek()) ? std::optional<int>(Take(1).front() - '0') : std::nullopt;
    }
    // A damaged number ends at what is no digit.
    int TakeTwoDigits()
    {
        if (rest_.size() >= 2 && IsDigit(rest_[0]) && IsDigit(rest_[1]))
            return GetTwoDigitNumber(Take(2).data());
        return TakeDigit().value_or(0);
    }

private:
    std::string_view rest_;
};

// One way through a text.
class TMarkupPass
{
public:
    TMarkupPass(TDC& dc, const TPoint& start, std::string_view text, const TMarkupFonts& fonts,
                bool multicolor, const TMarkupOutput& output)
        : dc_(dc), reader_(text), fonts_(fonts), multicolor_(multicolor), output_(output), start_(start)
    {
        SelectWantedFont();
        Align(TA_LEFT, TA_BASELINE);
        GoTo(start);
    }

    void Run()
    {
        do {
            if (reader_.TakeIf("{") && !RunGroup())
                return;
            SelectWantedFont();
            Print(reader_.TakePlainRun());
        } while (!reader_.AtEnd());
    }

private:
    // False when the text ends before the group does.
    bool RunGroup()
    {
        while (!reader_.AtEnd()) {
            const char command = reader_.Take(1).front();
            if (command == '}')
                return true;
            RunCommand(command);
        }
        return false;
    }

    void RunCommand(char command);

    void GoTo(const TPoint& p)
    {
        at_ = p;
        dc_.MoveTo(p);
    }
    void GoBy(int dx, int dy) { GoTo(at_.OffsetBy(dx, dy)); }

    void Print(std::string_view text)
    {
        output_.textOut(dc_, at_, text.data(), static_cast<int>(text.size()), output_.box);
        at_ = dc_.GetCurrentPosition();
        if (output_.transcript)
            TakeDown(dc_.CurrentFont().AsShown(text));
    }
    void TakeDown(std::string_view text) const
    {
        if (output_.transcript)
            *output_.transcript += text;
    }

    void Align(uint horizontal, uint vertical) { dc_.SetTextAlign(horizontal | vertical | TA_UPDATECP); }
    void ReadAlignment()
    {
        const uint horizontal = reader_.TakeIf("r") ? TA_RIGHT : reader_.TakeIf("c") ? TA_CENTER : TA_LEFT;
        const uint vertical = reader_.TakeIf("t") ? TA_TOP : reader_.TakeIf("d") ? TA_BOTTOM : TA_BASELINE;
        Align(horizontal, vertical);
    }

    void NewLine()
    {
        TakeDown("\n");
        ++line_;
        GoTo({start_.x, start_.y + line_ * (fonts_.size + 1)});
        inIndex_ = false;
        symbol_ = false;
        wantedFont_ = fonts_.native;
    }

    // The font changes at the next run of text.
    void SelectWantedFont()
    {
        if (wantedFont_ == selectedFont_)
            return;
        selectedFont_ = wantedFont_;
        dc_.SelectObject(*wantedFont_);
    }
    void WantNative()
    {
        symbol_ = false;
        wantedFont_ = inIndex_ ? TTextSubsystem::niFont : fonts_.native;
    }
    void WantSymbol()
    {
        symbol_ = true;
        wantedFont_ = inIndex_ ? TTextSubsystem::siFont : fonts_.symbol;
    }
    void ReadFontStyle()
    {
        using T = TTextSubsystem;
        const std::string_view style = reader_.TakeCharacter();
        if (style == "b")
            wantedFont_ = symbol_ ? T::sbFont : T::nbFont;
        else if (style == "i")
            wantedFont_ = symbol_ ? T::siFont : T::niFont;
        else
            wantedFont_ = symbol_ ? fonts_.symbol : fonts_.native;
    }

    // Both indices count from the text's baseline, also one after the other.
    void BeginIndex(int dy)
    {
        TakeDown(dy > 0 ? "_" : "^");
        if (!inIndex_)
            baseline_ = at_.y;
        inIndex_ = true;
        GoTo({at_.x, baseline_ + dy});
        wantedFont_ = TTextSubsystem::niFont;
    }
    void BeginUpperIndex() { BeginIndex(TTextSubsystem::indexFontSize / 2 + 3 - fonts_.size); }
    void BeginLowerIndex() { BeginIndex(TTextSubsystem::indexFontSize / 2); }
    void EndIndex()
    {
        if (inIndex_)
            GoTo({at_.x, baseline_});
        inIndex_ = false;
        wantedFont_ = fonts_.native; // the family stays for the next style
    }

    // Numbered marks and the stack share their places.
    void SetMark()
    {
        if (const auto digit = reader_.TakeDigit())
            marks_[*digit] = at_;
        else if (markDepth_ < markCount)
            marks_[markDepth_++] = at_;
    }
    void GoToMark()
    {
        const auto digit = reader_.TakeDigit();
        if (!digit && markDepth_ > 0)
            --markDepth_;
        const TPoint mark = marks_[digit.value_or(markDepth_)].value_or(start_);
        if (reader_.TakeIf("x"))
            GoTo({mark.x, at_.y});
        else if (reader_.TakeIf("y"))
            GoTo({at_.x, mark.y});
        else
            GoTo(mark);
    }

    void Line(const TPoint& from, const TPoint& to)
    {
        if (!penSaver_) {
            penSaver_.emplace(dc_);
            dc_.SelectObject(TPen(dc_.GetTextColor()));
        }
        dc_.MoveTo(from);
        output_.lineTo(dc_, to.x, to.y, output_.box);
        dc_.MoveTo(at_);
    }
    void Stroke()
    {
        Line(dot_, at_);
        dot_ = at_;
    }
    void Bar() { Line(barStart_, {at_.x, barStart_.y}); }
    void VectorArrow()
    {
        Bar();
        const TPoint tip(at_.x, barStart_.y);
        Line(tip, tip.OffsetBy(-3, -3));
        Line(tip, tip.OffsetBy(-3, 3));
    }
    void PrintUnderlined(std::string_view letter)
    {
        if (letter.empty())
            return;
        Line(at_.OffsetBy(-1, 1), at_.OffsetBy(dc_.GetTextExtent(letter).cx, 1));
        Print(letter);
    }

    void SetColor(TColor color)
    {
        if (!multicolor_)
            return;
        dc_.SetTextColor(color);
        if (penSaver_)
            dc_.SelectObject(TPen(color));
    }
    void ReadColorName()
    {
        for (const TNamedColor& named : namedColors)
            if (reader_.TakeIf(named.name))
                return SetColor(named.color);
        if (const TColor* color = PaletteColor(reader_.Peek())) {
            reader_.Take(1);
            SetColor(*color);
        }
    }

    static constexpr int markCount = 10;

    TDC& dc_;
    TMarkupReader reader_;
    const TMarkupFonts fonts_;
    const bool multicolor_;
    const TMarkupOutput output_;

    const TPoint start_;
    TPoint at_;
    int line_ = 0;
    bool inIndex_ = false;
    int baseline_ = 0; // of the text that carries the index
    bool symbol_ = false;
    const TFont* wantedFont_ = fonts_.native;
    const TFont* selectedFont_ = nullptr;
    TPoint dot_ = start_;
    TPoint barStart_ = start_;
    std::optional<TPoint> marks_[markCount];
    int markDepth_ = 0;
    std::optional<TPenSaver> penSaver_; // from the first line on
};

void TMarkupPass::RunCommand(char command)
{
    if (!inIndex_ && (command == 'x' || command == 'y' || command == 'r' || command == 'j'))
        TakeDown(" ");
    switch (command) {
    case 'L':
    case '\n':
        return NewLine();
    case 'N':
        return WantNative();
    case 'S':
        return WantSymbol();
    case 's':
        return ReadFontStyle();
    case '^':
        return BeginUpperIndex();
    case '_':
        return BeginLowerIndex();
    case '~':
        return EndIndex();
    case 'E':
        Print("*10");
        return BeginUpperIndex();
    case 'x':
        return GoTo({start_.x + reader_.TakeTwoDigits(), at_.y});
    case 'y':
        return GoTo({at_.x, start_.y + reader_.TakeTwoDigits()});
    case 'r':
        return GoBy(reader_.TakeTwoDigits(), 0);
    case 'l':
        return GoBy(-reader_.TakeTwoDigits(), 0);
    case 'n':
        return GoBy(0, reader_.TakeTwoDigits());
    case 'u':
        return GoBy(0, -reader_.TakeTwoDigits());
    case 'm':
        return SetMark();
    case 'j':
        return GoToMark();
    case '.':
        dot_ = at_;
        return;
    case '!':
        return Stroke();
    case '-':
        barStart_ = at_.OffsetBy(0, -reader_.TakeTwoDigits());
        return;
    case '|':
        return Bar();
    case '>':
        return VectorArrow();
    case '&':
        return PrintUnderlined(reader_.TakeCharacter());
    case 'A':
        return ReadAlignment();
    case '{':
        return Print("{");
    case 'c':
        return ReadColorName();
    default:
        if (IsDigit(command))
            SetColor(namedColors[command - '0'].color);
        else if (command >= 'a' && command <= 'f')
            SetColor(namedColors[command - 'a' + 10].color);
    }
}

} // namespace

void RunMarkup(TDC& dc, const TPoint& start, std::string_view text, const TMarkupFonts& fonts,
               bool multicolor, const TMarkupOutput& output)
{
    TMarkupPass(dc, start, text, fonts, multicolor, output).Run();
}
