#pragma once

#include "winlib/modules/module.h"
#include "winlib/values/geometry.h"

#include <optional>
#include <span>
#include <vector>

// What a DIALOG resource says, in pixels. Both the old and the extended form are read.
struct TDialogTemplate {
    enum class TKind { Button, Edit, Static, ListBox, ScrollBar, Other };
    struct TItem {
        TKind kind = TKind::Other;
        uint style = 0;
        uint exStyle = 0;
        TRect place; // in the client area
        int id = 0;
        string text;
        TResId picture; // instead of a text
    };

    uint style = 0;
    uint exStyle = 0;
    TSize size; // of the client area
    string caption;
    std::vector<TItem> items;

    // Nothing when the bytes are damaged.
    static std::optional<TDialogTemplate> Read(std::span<const std::uint8_t> bytes);
};
