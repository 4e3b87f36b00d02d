#pragma once

#include "winlib/draw/dc.h"
#include "winlib/window/window.h"

// Strips of gadgets at a frame's edge: tool bars and status bars. The gadgets are no windows; the bar paints
// them.
class TGadget
{
public:
    explicit TGadget(int id = 0) : Id(id) {}
    virtual ~TGadget();
    virtual TSize DesiredSize() const = 0;
    virtual void Draw(TDC& dc, const TRect& r) const = 0;

    const int Id;
    TRect Bounds; // in the bar
};

class TSeparatorGadget : public TGadget
{
public:
    explicit TSeparatorGadget(int size = 6) : size_(size) {}
    TSize DesiredSize() const override { return {size_, 1}; }
    void Draw(TDC&, const TRect&) const override {}

private:
    int size_;
};

// Gives a command. Its glyph is the BITMAP `bitmap` of the bar's module (else the program's).
class TButtonGadget : public TGadget
{
public:
    TButtonGadget(const TResId& bitmap, int command, bool enabled = true);
    ~TButtonGadget() override;
    TSize DesiredSize() const override;
    void Draw(TDC& dc, const TRect& r) const override;

    bool IsEnabled() const { return enabled_; }
    void Enable(bool on);

private:
    friend class TControlBar;
    TResId bitmapId_;
    std::unique_ptr<TBitmap> glyph_;
    bool enabled_;
    bool pressed_ = false;
};

class TGadgetWindow : public virtual TWindow
{
public:
    explicit TGadgetWindow(TWindow* parent = nullptr, TModule* module = nullptr);
    ~TGadgetWindow() override;
    LRESULT DefWindowProc(const TMsg& msg) override;

    void Insert(std::unique_ptr<TGadget> gadget);
    TSize GetDesiredSize(); // known before creation
    TGadget* GadgetWithId(int id) const;

protected:
    void LayoutGadgets();
    std::vector<std::unique_ptr<TGadget>> gadgets_;
};

class TControlBar : public TGadgetWindow
{
public:
    explicit TControlBar(TWindow* parent = nullptr, TModule* module = nullptr);
    LRESULT DefWindowProc(const TMsg& msg) override;

private:
    TButtonGadget* tracked_ = nullptr;
    TButtonGadget* under_ = nullptr;
};

// One line of text with a recessed field.
class TStatusBar : public virtual TWindow
{
public:
    explicit TStatusBar(TWindow* parent = nullptr, const TFont* font = nullptr, TModule* module = nullptr);
    ~TStatusBar() override;
    LRESULT DefWindowProc(const TMsg& msg) override;

    void SetText(const string& text);
    const string& GetText() const { return text_; }

private:
    string text_;
    std::unique_ptr<TFont> font_;
};
