#pragma once

#include "winlib/modules/module.h"
#include "winlib/values/geometry.h"

#include <memory>
#include <vector>

// A menu as data. Who shows it asks again when it changes: every change raises Version().
class TMenu
{
public:
    struct TItem {
        string text; // "&" marks the access letter; what follows a tab names the key
        int id = 0;  // 0: a separator
        bool enabled = true;
        bool checked = false;
        std::unique_ptr<TMenu> popup;
        bool IsSeparator() const { return id == 0 && !popup; }
    };

    TMenu();
    TMenu(const TModule& module, const TResId& id); // empty when missing or damaged
    TMenu(TMenu&&) noexcept;
    TMenu& operator=(TMenu&&) noexcept;
    ~TMenu();

    const std::vector<TItem>& Items() const { return items_; }
    int GetItemCount() const { return static_cast<int>(items_.size()); }
    int GetItemId(int position) const; // 0 for separators, -1 for pop-ups and outside the menu
    string GetItemText(int position) const;

    void Append(int id, const string& text);
    void AppendSeparator();
    bool DeleteById(int id);
    bool DeleteAt(int position);
    bool EnableItem(int id, bool enable); // in pop-ups too
    bool IsItemEnabled(int id) const;

    int Version() const { return version_; }

private:
    std::vector<TItem> items_;
    int version_ = 0;
};

// Opens the menu and returns at once; the choice arrives at the owner as WM_COMMAND, or as WM_SYSCOMMAND when
// `systemMenu` is set. A press inside `keepOpen` (screen) does not close it.
void TrackPopupMenu(const TMenu& menu, const TPoint& screen, HWND owner, const TRect* keepOpen = nullptr,
                    bool systemMenu = false);
