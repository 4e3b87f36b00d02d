#pragma once

class TWindow;

// An hourglass over a window for as long as this lives; then the arrow.
class TWaitCursor
{
public:
    explicit TWaitCursor(TWindow* window); // null does nothing
    ~TWaitCursor();
    TWaitCursor(const TWaitCursor&) = delete;

private:
    TWindow* window_;
};
