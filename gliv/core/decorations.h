#pragma once

#include "gliv/core/drawing.h"
#include "gliv/core/mouse_regions.h"
#include "qlmislib/pointers.h"

class TObjWindow;

// Regions that only draw. Setters and reflectors store values; the next drawing shows them.

class TReliefDecoration : public TRgnDecoration
{
public:
    TReliefDecoration(TObjWindow* window, TReliefStyle style, bool fill); // inside the window
    TReliefDecoration(TObj* parent, const TRect& rect, TReliefStyle style, bool fill);
    void Show(TDC& dc) const override;
    TRect GetRoughRect() const override { return reliefRect_; }

private:
    bool fill_;
    TReliefStyle style_;
    TRect reliefRect_; // in the parent's coordinates
};

// A sunken edge that the parent window draws around a child window.
class TExternalRelief : public TReliefDecoration
{
public:
    explicit TExternalRelief(TObjWindow* window);
};

class TColorDecorationBase : public TRgnDecoration
{
public:
    TColorDecorationBase(TObj* parent, const TPoint& refPoint, TColor color);
    void RfSetColor(const TEvInfoBase* info);
    TColor color;
};

class TCrossDecoration : public TColorDecorationBase
{
public:
    using TColorDecorationBase::TColorDecorationBase;
    void Show(TDC& dc) const override;
    TRect GetRoughRect() const override;
    void RfSetD(const TEvInfoBase* info);
    uint halfSize = 2;
};

class TAsteriskDecoration : public TColorDecorationBase
{
public:
    using TColorDecorationBase::TColorDecorationBase;
    void Show(TDC& dc) const override;
    TRect GetRoughRect() const override { return {-4, -4, 5, 5}; }
};

struct TLogPen {
    int style = PS_SOLID;
    TPoint width{1, 1};
    TColor color;
};

class TPenDecorationBase : public TRgnDecoration
{
public:
    TPenDecorationBase(TObj* parent, const TPoint& refPoint, TColor color, int width, int style);
    void SetPen(TColor color, int width = 1, int style = PS_SOLID);
    void RfSetLogPen(const TEvInfoBase* info);
    void RfSetColor(const TEvInfoBase* info); // width 1, solid
    const TLogPen& GetLogPen() const { return logPen_; }

protected:
    const TPen& GetPen() const { return *pen_; }

private:
    THoldingPtr<TPen> pen_;
    TLogPen logPen_;
};

class TLineDecoration : public TPenDecorationBase
{
public:
    TLineDecoration(TObj* parent, const TPoint& begin, const TPoint& end, TColor color, int width = 1,
                    int style = PS_SOLID);
    void Show(TDC& dc) const override;
    TRect GetRoughRect() const override;
    void RfSetBeginPoint(const TEvInfoBase* info); // the whole line moves
    void RfSetEndPoint(const TEvInfoBase* info);
    TPoint endPoint; // relative to the reference point
};

// A line of points that can grow during a simulation and be drawn in pieces; also a path along which regions
// drag.
class TPolylineDecoration : public TPenDecorationBase, public TMouseOperatingRgn::TPointConvertor
{
public:
    TPolylineDecoration(TObj* parent, const TPoint& refPoint, const TPoint* points, uint count, TColor color,
                        int width = 1, int style = PS_SOLID, uint growth = 20);
    void Show(TDC& dc) const override;
    TRect GetRoughRect() const override;
    TRect GetRoughRect(uint first, uint count) const;
    TPoint GetNearestPoint(const TPoint& p) const override;
    virtual void Flush(); // no points any more

    void Add(const TPoint& p);
    void ShowLastChains(TDC& dc) const; // what was added since the last drawing, joined to the old end
    void ShowLastChains() const;

    void RfAdd(const TEvInfoBase* info);
    void RfFlush(const TEvInfoBase* info);
    void RfShowLastChains(const TEvInfoBase* info);

    const std::vector<TPoint>& GetPoints() const { return points_; }

protected:
    std::vector<TPoint> points_;
    mutable uint pendingCount_ = 0;
};

class TTextDecoration : public TRgnDecoration
{
public:
    // Unaligned text has its reference point at the left end of the first baseline. `align`: see
    // TMetaTextEngine.
    TTextDecoration(TObj* parent, const TPoint& refPoint, const string& text, bool aligned = false,
                    uint align = 0);
    void Show(TDC& dc) const override;
    TRect GetRoughRect() const override;
    void SetText(const string& text) { text_ = text; }
    const string& GetText() const { return text_; }
    void RfSetText(const TEvInfoBase* info); // a const char*
    void RfSetString(const TEvInfoBase* info);

private:
    string text_;
    bool aligned_;
    uint align_;
};
