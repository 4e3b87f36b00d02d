#include "winlib/frames/menu.h"

#include "winlib/modules/byte_reader.h"

#include <algorithm>

namespace
{

constexpr int deepestPopup = 8; // no menu of ours comes near; a damaged one must not exhaust the stack

// Flags of a menu resource's items
constexpr uint itemGrayed = 0x01;
constexpr uint itemDisabled = 0x02;
constexpr uint itemChecked = 0x08;
constexpr uint itemPopup = 0x10;
constexpr uint itemLast = 0x80;

} // namespace

TMenu::TMenu() = default;
TMenu::TMenu(TMenu&&) noexcept = default;
TMenu& TMenu::operator=(TMenu&&) noexcept = default;
TMenu::~TMenu() = default;

TMenu::TMenu(const TModule& module, const TResId& id)
{
    TByteReader reader(module.FindResource(id, RT_MENU).bytes);
    uint version = reader.Word();
    reader.Bytes(reader.Word()); // more of the head
    bool tooDeep = false;
    auto readItems = [&](auto& readNested, std::vector<TItem>& items, int depth) -> void {
        for (uint flags = 0; !(flags & itemLast) && !reader.Failed() && !tooDeep;) {
            flags = reader.Word();
            TItem item;
            if (!(flags & itemPopup))
                item.id = static_cast<int>(reader.Word());
            item.text = reader.ZeroTerminated();
            item.enabled = !(flags & (itemGrayed | itemDisabled));
            item.checked = flags & itemChecked;
            if (flags & itemPopup) {
                item.popup = std::make_unique<TMenu>();
                if (depth == deepestPopup)
                    tooDeep = true;
                else
                    readNested(readNested, item.popup->items_, depth + 1);
            }
            items.push_back(std::move(item));
        }
    };
    if (version == 0 && !reader.Failed())
        readItems(readItems, items_, 0);
    if (reader.Failed() || tooDeep)
        items_.clear();
}

int TMenu::GetItemId(int position) const
{
    if (position < 0 || position >= GetItemCount() || items_[position].popup)
        return -1;
    return items_[position].id;
}

string TMenu::GetItemText(int position) const
{
    return position < 0 || position >= GetItemCount() ? string() : items_[position].text;
}

void TMenu::Append(int id, const string& text)
{
    TItem item;
    item.id = id;
    item.text = text;
    items_.push_back(std::move(item));
    ++version_;
}

void TMenu::AppendSeparator()
{
    Append(0, "");
}

bool TMenu::DeleteById(int id)
{
    auto found = std::find_if(items_.begin(), items_.end(),
                              [id](const TItem& item) { return !item.popup && item.id == id; });
    return found != items_.end() && DeleteAt(static_cast<int>(found - items_.begin()));
}

bool TMenu::DeleteAt(int position)
{
    if (position < 0 || position >= GetItemCount())
        return false;
    items_.erase(items_.begin() + position);
    ++version_;
    return true;
}

bool TMenu::EnableItem(int id, bool enable)
{
    bool found = false;
    for (TItem& item : items_) {
        if (item.popup) {
            int before = item.popup->version_;
            found |= item.popup->EnableItem(id, enable);
            version_ += item.popup->version_ != before;
        } else if (item.id == id && id != 0) {
            found = true;
            version_ += item.enabled != enable;
            item.enabled = enable;
        }
    }
    return found;
}

bool TMenu::IsItemEnabled(int id) const
{
    return std::any_of(items_.begin(), items_.end(), [id](const TItem& item) {
        return item.popup ? item.popup->IsItemEnabled(id) : item.id == id && id != 0 && item.enabled;
    });
}
