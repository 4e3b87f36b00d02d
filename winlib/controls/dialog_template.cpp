#include "winlib/controls/dialog_template.h"

namespace
{

constexpr uint ExtendedMark = 0xFFFF0001;
constexpr uint Ordinal = 0xFFFF; // a number follows in place of a text

// Little-endian words, 16-bit texts. Beyond the end everything reads as 0 and the reader has failed.
class TReader
{
public:
    explicit TReader(std::span<const std::uint8_t> bytes) : bytes_(bytes) {}

    bool Failed() const { return failed_; }

    uint Word()
    {
        if (bytes_.size() - at_ < 2) {
            failed_ = true;
            return 0;
        }
        const uint word = bytes_[at_] | bytes_[at_ + 1] << 8;
        at_ += 2;
        return word;
    }
    uint Long()
    {
        const uint low = Word();
        return low | Word() << 16;
    }
    int Short() { return static_cast<std::int16_t>(Word()); }

    string Text()
    {
        string text;
        while (uint unit = Word()) {
            char32_t character = unit;
            if ((unit & 0xFC00) == 0xD800)
                character = 0x10000 + ((unit & 0x3FF) << 10) + (Word() & 0x3FF);
            AppendChar(text, character);
        }
        return text;
    }

    // A text, or a number after the mark.
    TResId TextOrNumber()
    {
        const size_t start = at_;
        if (Word() == Ordinal)
            return TResId(static_cast<int>(Word()));
        at_ = start;
        return TResId(Text());
    }

    void Skip(uint count)
    {
        failed_ = failed_ || count > bytes_.size() - at_;
        if (!failed_)
            at_ += count;
    }
    void Align()
    {
        if (at_ % 4)
            Skip(static_cast<uint>(4 - at_ % 4));
    }

private:
    std::span<const std::uint8_t> bytes_;
    size_t at_ = 0;
    bool failed_ = false;
};

// A dialog's units are a quarter of 6 and an eighth of 13 pixels.
int XPixels(int units)
{
    return units * 6 / 4;
}
int YPixels(int units)
{
    return units * 13 / 8;
}

TRect ReadPlace(TReader& reader)
{
    const int x = XPixels(reader.Short());
    const int y = YPixels(reader.Short());
    const int w = XPixels(reader.Short());
    const int h = YPixels(reader.Short());
    return {TPoint(x, y), TSize(w, h)};
}

TDialogTemplate::TKind KindOf(const TResId& windowClass)
{
    using TKind = TDialogTemplate::TKind;
    static const struct {
        int number;
        const char* name;
        TKind kind;
    } classes[] = {{0x80, "BUTTON", TKind::Button},
                   {0x81, "EDIT", TKind::Edit},
                   {0x82, "STATIC", TKind::Static},
                   {0x83, "LISTBOX", TKind::ListBox},
                   {0x84, "SCROLLBAR", TKind::ScrollBar}};
    for (const auto& known : classes)
        if (windowClass.IsName() ? EqualNoCase(windowClass.Name(), known.name)
                                 : windowClass.Number() == known.number)
            return known.kind;
    return TKind::Other;
}

TDialogTemplate::TItem ReadItem(TReader& reader, bool extended)
{
    TDialogTemplate::TItem item;
    reader.Align();
    if (extended) {
        reader.Long(); // help
        item.exStyle = reader.Long();
        item.style = reader.Long();
    } else {
        item.style = reader.Long();
        item.exStyle = reader.Long();
    }
    item.place = ReadPlace(reader);
    item.id = extended ? static_cast<int>(reader.Long()) : reader.Short();
    item.kind = KindOf(reader.TextOrNumber());
    const TResId title = reader.TextOrNumber();
    if (title.IsName())
        item.text = title.Name();
    else
        item.picture = title;
    reader.Skip(reader.Word()); // creation data
    return item;
}

} // namespace

std::optional<TDialogTemplate> TDialogTemplate::Read(std::span<const std::uint8_t> bytes)
{
    TReader reader(bytes);
    TDialogTemplate dialog;
    const uint first = reader.Long();
    const bool extended = first == ExtendedMark;
    if (extended) {
        reader.Long(); // help
        dialog.exStyle = reader.Long();
        dialog.style = reader.Long();
    } else {
        dialog.style = first;
        dialog.exStyle = reader.Long();
    }
    const uint count = reader.Word();
    dialog.size = ReadPlace(reader).Size();
    reader.TextOrNumber(); // menu
    reader.TextOrNumber(); // class
    dialog.caption = reader.Text();
    if (dialog.style & DS_SETFONT) {
        reader.Skip(extended ? 6 : 2); // size; weight, italic, character set
        reader.Text();
    }
    for (uint i = 0; i < count && !reader.Failed(); i++)
        dialog.items.push_back(ReadItem(reader, extended));
    if (reader.Failed())
        return std::nullopt;
    return dialog;
}
