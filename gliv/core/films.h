#pragma once

#include "gliv/core/bitmaps.h"
#include "gliv/core/region.h"

// Pictures of the plug-in's resources as objects: still, or as a film whose frames stand below each other in
// one bitmap. Pictures draw over what is there: below a transparent film something must draw the ground anew
// at every step. A resource that does not fit is a fault of the plug-in: a box tells it, and
// EndAfterFaultyPicture ends the program.
class TOAnimatBase : public TRectRgn
{
public:
    using TRectRgn::TRectRgn;
    static constexpr int magicValue = 561; // as the check: any size will do
    void Show(TDC& dc) const override { RestorePart(dc, *this); }
    virtual void RestorePart(TDC& dc, const TRect& part) const = 0; // in the region's coordinates
};

extern void (*EndAfterFaultyPicture)();

class TOpaqueObj : public TOAnimatBase, public TBmp
{
public:
    // check 0 stretches a picture of another size. picture 0: the one with the object's id. module null: the
    // host's.
    TOpaqueObj(TObj* parent, int id, const TRect& rect, TMode updateMode, int check = 0,
               TModule* module = nullptr, int picture = 0);
    void RestorePart(TDC& dc, const TRect& part) const override;
    using TRect::Height;
    using TRect::Width;
};

class TTransparentObj : public TOAnimatBase, public TTranBmp
{
public:
    // The mask is the bitmap after the picture.
    TTransparentObj(TObj* parent, int id, const TRect& rect, TMode updateMode, int check = 0,
                    TModule* module = nullptr, int picture = 0);
    void RestorePart(TDC& dc, const TRect& part) const override;
    bool Contains(const TPoint& p) const override;
    using TRect::Height;
    using TRect::Width;
};

// The moving part of a film. A record of type 2100 beside the picture tells its kind, 0 opaque or 1
// transparent, and the number of frames:
//     4385 2100 { 0, 0, 1, 9 }
class TMotionBase
{
public:
    virtual ~TMotionBase() = default;
    void Init(int frames, int height);
    virtual void Next(); // with delay d the film advances every d + 1 calls

    int frameCount = 0;
    int currentFrame = 0;
    int frameHeight = 0;
    int frameOffset = 0; // the row where the current frame starts
    int delay = 0;

private:
    int tickCounter_ = 0;
};

class TMovie : public TOpaqueObj, public TMotionBase
{
public:
    TMovie(TObj* parent, int id, const TRect& rect, TMode updateMode, TModule* module = nullptr,
           int picture = 0);
    void RestorePart(TDC& dc, const TRect& part) const override;
    void DoStep(TDC& dc) override;
};

class TTranMovie : public TTransparentObj, public TMotionBase
{
public:
    TTranMovie(TObj* parent, int id, const TRect& rect, TMode updateMode, TModule* module = nullptr,
               int picture = 0);
    void RestorePart(TDC& dc, const TRect& part) const override;
    bool Contains(const TPoint& p) const override;
    void DoStep(TDC& dc) override;
};
