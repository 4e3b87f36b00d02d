#pragma once

#include "plugins/quantum/hydrogen/orbital.h"
#include "plugins/shared/wave_optics/developing_picture.h"
#include "plugins/shared/wave_optics/light_levels.h"

class TRgn;

// What the picture tells. A band that is given a range which its value lies outside moves, and says so.
inline constexpr TEvent evLRange = 1;         // with a TSetRangeStruct
inline constexpr TEvent evMRange = 4;         // likewise
inline constexpr TEvent evRadialKind = 0x10;  // with an int: the index of the function
inline constexpr TEvent evAngularKind = 0x20; // likewise

// The graph of the radial density, and below it the electron's cloud in a plane through the z axis. The graph
// follows a band while it is dragged; the cloud develops when it is let go.
class TWaveFuncPictWindow : public TDevelopingPicture
{
public:
    static constexpr int firstN = 4, firstL = 1, firstM = 0;

    explicit TWaveFuncPictWindow(TObjWindow* parent);
    void Show(TDC& dc) const override; // without the cloud
    void DoStep(TDC& dc) override;
    void ChangeAppearance() override {} // the cloud stays

    const TOrbital& Orbital() const { return density_.Orbital(); }

    void RfN(const TEvInfoBase* info); // double
    void RfL(const TEvInfoBase* info);
    void RfM(const TEvInfoBase* info);
    void RfPictureKind(const TEvInfoBase* info); // int: a TOrbitalDensity::TKind
    void RfGraphShown(const TEvInfoBase* info);  // bool
    void RfPictureShown(const TEvInfoBase* info);

private:
    void FollowBand(TEvent event);
    void StartCloud();
    int PixelsPerRadius() const;

    void DrawColumn(TDC& dc, int column) const override;
    void Finish() override;
    void DrawZAxis(TDC& dc) const;
    void DrawGraph(TDC& dc) const;
    void DrawScale(TDC& dc) const;

    int n_ = firstN, l_ = firstL, m_ = firstM; // as the bands stand
    TOrbitalDensity density_;
    bool isGraphShown_ = true;
    bool isCloudShown_ = true;
    bool isDeveloping_ = true;
    const TLightLevels shades_;
    TRgn* axis_;
};
