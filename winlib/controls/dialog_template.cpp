#include "winlib/controls/dialog_template.h"

#include "winlib/modules/byte_reader.h"

namespace
{

constexpr uint ExtendedMark = 0xFFFF0001;

TResId ReadTextOrNumber(TByteReader& reader)
{
    const auto number = reader.NumberForText();
    return number ? TResId(*number) : TResId(reader.ZeroTerminated());
}

// A dialog's units are a quarter of 6 and an eighth of 13 pixels.
int XPixels(int units)
{
    return units * 6 / 4;
}
int YPixels(int units)
{
    return units * 13 / 8;
}

TRect ReadPlace(TByteReader& reader)
{
    const auto next = [&reader] { return static_cast<std::int16_t>(reader.Word()); };
    const int x = XPixels(next());
    const int y = YPixels(next());
    const int w = XPixels(next());
    const int h = YPixels(next());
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

TDialogTemplate::TItem ReadItem(TByteReader& reader, bool extended)
{
    TDialogTemplate::TItem item;
    reader.AlignTo4();
    if (extended) {
        reader.DoubleWord(); // help
        item.exStyle = reader.DoubleWord();
        item.style = reader.DoubleWord();
    } else {
        item.style = reader.DoubleWord();
        item.exStyle = reader.DoubleWord();
    }
    item.place = ReadPlace(reader);
    item.id = extended ? static_cast<int>(reader.DoubleWord()) : static_cast<std::int16_t>(reader.Word());
    item.kind = KindOf(ReadTextOrNumber(reader));
    const TResId title = ReadTextOrNumber(reader);
    if (title.IsName())
        item.text = title.Name();
    else
        item.picture = title;
    reader.Bytes(reader.Word()); // creation data
    return item;
}

} // namespace

std::optional<TDialogTemplate> TDialogTemplate::Read(std::span<const std::uint8_t> bytes)
{
    TByteReader reader(bytes);
    TDialogTemplate dialog;
    const uint first = reader.DoubleWord();
    const bool extended = first == ExtendedMark;
    if (extended) {
        reader.DoubleWord(); // help
        dialog.exStyle = reader.DoubleWord();
        dialog.style = reader.DoubleWord();
    } else {
        dialog.style = first;
        dialog.exStyle = reader.DoubleWord();
    }
    const uint count = reader.Word();
    dialog.size = ReadPlace(reader).Size();
    ReadTextOrNumber(reader); // menu
    ReadTextOrNumber(reader); // class
    dialog.caption = reader.ZeroTerminated();
    if (dialog.style & DS_SETFONT) {
        reader.Bytes(extended ? 6 : 2); // size; weight, italic, character set
        reader.ZeroTerminated();
    }
    for (uint i = 0; i < count && !reader.Failed(); i++)
        dialog.items.push_back(ReadItem(reader, extended));
    if (reader.Failed())
        return std::nullopt;
    return dialog;
}
