#pragma once

#include "winlib/draw/dc.h"
#include "winlib/frames/mdi.h"
#include "winlib/window/window.h"

// Strips of gadgets at a frame's edge: tool bars and status bars. The gadgets are no windows; the bar paints
// them.
class TGadgetWindow;

class TGadget
{
public:
    explicit TGadget(int id = 0) : Id(id) {}
    virtual ~TGadget();
    virtual TSize DesiredSize() const = 0;
    virtual void Draw(TDC& dc, const TRect& r) const = 0;
    virtual void Attach(TGadgetWindow& bar) { bar_ = &bar; } // the bar takes it over

    const int Id;
    TRect Bounds; // in the bar

protected:
    void Redraw();

private:
    TGadgetWindow* bar_ = nullptr;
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

// Gives a command. Its glyph is the BITMAP `bitmap` of the bar's module (else the program's); pixels in the
// colour of its top left corner are transparent.
class TButtonGadget : public TGadget
{
public:
    TButtonGadget(const TResId& bitmap, int command, bool enabled = true);
    ~TButtonGadget() override;
    TSize DesiredSize() const override;
    void Draw(TDC& dc, const TRect& r) const override;
    void Attach(TGadgetWindow& bar) override;

    bool IsEnabled() const { return enabled_; }
    void Enable(bool on);
    void Press(bool down); // the look only

private:
    TResId bitmapId_;
    std::unique_ptr<TBitmap> glyph_;
    std::unique_ptr<TBitmap> greyGlyph_;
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
    TSize GetDesiredSize() const; // known before creation
    TGadget* GadgetWithId(int id) const;

protected:
    void LayoutGadgets();
    std::vector<std::unique_ptr<TGadget>> gadgets_;
};

// Its buttons' commands go to the frame that it stands in.
class TControlBar : public TGadgetWindow
{
public:
    explicit TControlBar(TWindow* parent = nullptr, TModule* module = nullptr);
    ~TControlBar() override;
    LRESULT DefWindowProc(const TMsg& msg) override;

    void UpdateButtons(); // asks the enablers

private:
    TButtonGadget* ButtonAt(const TPoint& p) const;
    void PointAt(TButtonGadget* button);
    void ShowHint(TButtonGadget* button, THintMode mode);
    TButtonGadget* tracked_ = nullptr; // the one that the mouse holds
    TButtonGadget* under_ = nullptr;   // the one that the mouse is over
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
