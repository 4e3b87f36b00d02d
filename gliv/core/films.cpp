#include "gliv/core/films.h"

#include "gliv/core/host_window.h"
#include "qlmislib/resources.h"

#include <cstdlib>

void (*EndAfterFaultyPicture)() = std::abort;

namespace
{

// Tells a film its kind and its number of frames; named by the picture. int32 unused, int16 kind, int16
// frames.
constexpr int rtAnimation = 2100;
enum class TFilmKind { Opaque = 0, Transparent = 1 };

[[noreturn]] void EndProgram(const TRgn& region, const string& why, uint flags = MB_OK)
{
    region.MessageBox(why.c_str(), "EXCEPTION", flags);
    EndAfterFaultyPicture();
    std::abort();
}

void InitFilm(TMotionBase& film, const TRectRgn& region, const TSize& picture, TFilmKind kind,
              TModule* module, int pictureId)
{
    const auto record = LoadStruct(pictureId, rtAnimation, 8, region.OrHostModule(module));
    const auto field = [&](int at) { return static_cast<std::int16_t>(record[at] | record[at + 1] << 8); };
    if (field(4) != static_cast<int>(kind))
        EndProgram(region, kind == TFilmKind::Opaque ? "Specify AN_BACKGROUND for animation type"
                                                     : "Specify AN_TRANSPARENT for animation type");
    film.Init(field(6), region.Height());
    if (region.Width() != picture.cx)
        EndProgram(region, "Given width is not the same as bitmap's");
    if (region.Height() * film.frameCount != picture.cy)
        EndProgram(region, Format("These parameters do not match each other:\n"
                                  "Rgn Height = %d \nBitmap Height = %d\nFrames = %d",
                                  region.Height(), picture.cy, film.frameCount));
}

bool IsUpdatedNow(const TObj& object)
{
    return (object.GetHost()->GetMode() & object.GetUpdateMode()) != 0;
}

} // namespace

TOpaqueObj::TOpaqueObj(TObj* parent, int id, const TRect& rect, TMode updateMode, int check, TModule* module,
                       int picture)
    : TOAnimatBase(parent, id, rect), TBmp(picture ? picture : id, InstanceOf(OrHostModule(module)))
{
    SetUpdateMode(updateMode);
    if (check == magicValue || Size() == Bitmap().Size())
        return;
    if (check != 0)
        EndProgram(*this, "The size of bitmap and _r should be the same");
    auto stretched = std::make_unique<TBitmap>(Size());
    TMemoryDCx(stretched.get(), {}).StretchBlt(*this, CaptureDC(), {{}, Bitmap().Size()});
    ReleaseDC();
    Set(stretched.release());
}

void TOpaqueObj::RestorePart(TDC& dc, const TRect& part) const
{
    Draw(dc, {}, part);
    GetObjWindow()->AddUpdatedRect(dc, part);
}

TTransparentObj::TTransparentObj(TObj* parent, int id, const TRect& rect, TMode updateMode, int check,
                                 TModule* module, int picture)
    : TOAnimatBase(parent, id, rect),
      TTranBmp(picture ? picture : id, (picture ? picture : id) + 1, InstanceOf(OrHostModule(module)))
{
    SetUpdateMode(updateMode);
    if (check != magicValue && Size() != Bitmap().Size())
        EndProgram(*this, "Rgn & Bmp sizes are not equal", MB_OK | MB_ICONEXCLAMATION);
}

void TTransparentObj::RestorePart(TDC& dc, const TRect& part) const
{
    Draw(dc, {}, part);
    GetObjWindow()->AddUpdatedRect(dc, part);
}

bool TTransparentObj::Contains(const TPoint& p) const
{
    return TRect::Contains(p) && IsOpaque(p);
}

void TMotionBase::Init(int frames, int height)
{
    frameCount = frames;
    frameHeight = height;
    currentFrame = 0;
    frameOffset = 0;
}

void TMotionBase::Next()
{
    if (tickCounter_++ < delay)
        return;
    tickCounter_ = 0;
    ++currentFrame;
    frameOffset += frameHeight;
    if (currentFrame >= frameCount) {
        currentFrame = 0;
        frameOffset = 0;
    }
}

TMovie::TMovie(TObj* parent, int id, const TRect& rect, TMode updateMode, TModule* module, int picture)
    : TOpaqueObj(parent, id, rect, updateMode, magicValue, module, picture)
{
    InitFilm(*this, *this, Bitmap().Size(), TFilmKind::Opaque, module, picture ? picture : id);
}

void TMovie::RestorePart(TDC& dc, const TRect& part) const
{
    Draw(dc, {0, -frameOffset}, part.OffsetBy(0, frameOffset));
    GetObjWindow()->AddUpdatedRect(dc, part);
}

void TMovie::DoStep(TDC& dc)
{
    if (!IsUpdatedNow(*this))
        return;
    Next();
    Show(dc);
}

TTranMovie::TTranMovie(TObj* parent, int id, const TRect& rect, TMode updateMode, TModule* module,
                       int picture)
    : TTransparentObj(parent, id, rect, updateMode, magicValue, module, picture)
{
    InitFilm(*this, *this, Bitmap().Size(), TFilmKind::Transparent, module, picture ? picture : id);
}

void TTranMovie::RestorePart(TDC& dc, const TRect& part) const
{
    Draw(dc, {0, -frameOffset}, part.OffsetBy(0, frameOffset));
    GetObjWindow()->AddUpdatedRect(dc, part);
}

bool TTranMovie::Contains(const TPoint& p) const
{
    return TRect::Contains(p) && IsOpaque(p.OffsetBy(0, frameOffset));
}

void TTranMovie::DoStep(TDC& dc)
{
    if (!IsUpdatedNow(*this))
        return;
    Next();
    Show(dc);
}
