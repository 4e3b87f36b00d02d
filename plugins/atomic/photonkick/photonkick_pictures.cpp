#include "plugins/atomic/photonkick/photonkick_pictures.h"

#include "gliv/core/decorations.h"
#include "gliv/core/meta_text.h"
#include "plugin_frame/own_resources.h"
#include "plugins/atomic/photonkick/photonkick_window.h"
#include "plugins/atomic/photonkick/resources.h"
#include "plugins/shared/drawing/circles.h"
#include "winlib/values/numbers.h"
#include "winlib/values/vector.h"

#include <numbers>

namespace
{

constexpr int headSize = 9;
constexpr int electronRadius = 3;

constexpr int photonStartX = 7;
constexpr int photonSpeed = 3; // pixels a step
constexpr double pixelsPerNanometre = 200;
constexpr double wavesInTrain = 2.5;
constexpr double amplitude = 5;
constexpr int photonArrowLength = 10;

// The vector's y points up.
TPoint Moved(const TPoint& p, const TVector& by)
{
    return {TruncInt(p.x + by.x), TruncInt(p.y - by.y)};
}

int TrainLength(double wavelength)
{
    return TruncInt(wavesInTrain * pixelsPerNanometre * wavelength) + 1;
}

TPoint PhotonTip(const TPoint& tail, const TVector& direction, double wavelength)
{
    return Moved(tail, (TrainLength(wavelength) + photonArrowLength) * direction);
}

void DrawPhoton(TDC& dc, const TPoint& tail, const TVector& direction, double wavelength)
{
    const int length = TrainLength(wavelength);
    dc.SelectObject(TPen(TColor::LtYellow));
    dc.MoveTo(tail);
    for (int along = 1; along < length; ++along) {
        const double phase = 2 * std::numbers::pi * along / (pixelsPerNanometre * wavelength);
        const TVector p = along * direction + amplitude * std::sin(phase) * Across(direction);
        dc.LineTo(tail.OffsetBy(RoundInt(p.x), RoundInt(-p.y)));
    }
    const TPoint end = Moved(tail, length * direction);
    const TPoint tip = PhotonTip(tail, direction, wavelength);
    dc.LineTo(end);
    dc.LineTo(tip);
    DrawPointer(dc, tail, tip, headSize);
}

void DrawElectron(TDC& dc, const TPoint& at)
{
    const TBrushSaver brush(dc);
    dc.SelectObject(TPen(TColor::LtCyan));
    dc.SelectObject(TBrush(TColor::LtCyan));
    dc.Ellipse(SquareAround(at, electronRadius));
}

void DrawTrack(TDC& dc, const TPoint& from, const TPoint& to)
{
    dc.SelectObject(TPen(TColor::LtGray, 1, PS_DOT));
    DrawLine(dc, from, to);
}

// From the right counter-clockwise to the ray through `to`.
void DrawAngleMark(TDC& dc, const TPoint& vertex, int radius, const TPoint& to)
{
    dc.SelectObject(TPen(TColor::White));
    dc.Arc(SquareAround(vertex, radius), vertex.OffsetBy(radius, -1), to);
}

} // namespace

TScatteringPicture::TScatteringPicture(TObjWindow* parent, int id, const TScattering& scattering)
    : TBufWindow(parent, id, RectOf(id), {}), scattering_(scattering)
{
    SetBkColor(TColor::Black);
    new TReliefDecoration(this, rsField, false);
}

void TScatteringPicture::DrawLabel(TDC& dc, int textId, const TPoint& at) const
{
    TMetaTextEngine label(TextOf(textId));
    const TRect box = label.GetBox(dc, at);
    const TRect inside = GetRect().InflatedBy(-3, -3);
    label.Draw(dc, at.OffsetBy(std::clamp(0, inside.left - box.left, inside.right - box.right),
                               std::clamp(0, inside.top - box.top, inside.bottom - box.bottom)));
}

TPhotonkickDiagram::TPhotonkickDiagram(TObjWindow* parent, const TScattering& scattering)
    : TScatteringPicture(parent, ID_DIAGRAM, scattering)
{
}

double TPhotonkickDiagram::Scale() const
{
    return (Width() - 30) * 0.02;
}

// A wide triangle moves to the left, as far as there is room, so that the label at its right corner fits.
TPoint TPhotonkickDiagram::Origin() const
{
    constexpr int rightMargin = 22;
    constexpr int leftMargin = 12;
    const int usualX = Width() / 2 - 5;
    const int greatestX = Width() - rightMargin - TruncInt(Scale() * scattering_.IncidentMomentum().x);
    const int leastX = leftMargin - TruncInt(Scale() * scattering_.ScatteredMomentum().x);
    return {std::min(usualX, std::max(greatestX, leastX)), Height() - 27};
}

void TPhotonkickDiagram::Show(TDC& dc) const
{
    TBufWindow::Show(dc);
    const TPoint origin = Origin();
    const TPoint incident = Moved(origin, Scale() * scattering_.IncidentMomentum());
    const TPoint scattered = Moved(origin, Scale() * scattering_.ScatteredMomentum());

    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TColor::LtYellow));
    DrawArrow(dc, origin, incident, headSize);
    DrawArrow(dc, origin, scattered, headSize);
    dc.SelectObject(TPen(TColor::LtCyan));
    DrawArrow(dc, scattered, incident, headSize);
    DrawAngleMark(dc, origin, TruncInt(22 - scattering_.degrees / 10), scattered);

    DrawLabel(dc, TEXT_DIAGRAM_INCIDENT, incident);
    DrawLabel(dc, TEXT_DIAGRAM_SCATTERED, scattered);
    DrawLabel(dc, TEXT_DIAGRAM_ELECTRON, incident);
    DrawLabel(dc, TEXT_DIAGRAM_ANGLE, origin);
}

TPhotonkickAction::TPhotonkickAction(TObjWindow* parent, const TScattering& scattering)
    : TScatteringPicture(parent, ID_ACTION, scattering)
{
}

// The end is told in the step after the last move.
void TPhotonkickAction::DoStep(TDC& dc)
{
    THostWindow& host = *GetHost();
    if (host.GetRequestedMode() == modeChoosing)
        return;
    if (flight_.isOver) {
        flight_.isOver = false;
        host.SetMode(modeFinished);
        CompleteProcess("");
    } else if (host.GetMode() == modeRunning) {
        Move();
        ShowAll(dc);
    } else if (host.GetMode() == modeFinished && host.GetRequestedMode() == modeRunning) {
        flight_ = {};
    }
}

void TPhotonkickAction::ChangeAppearance()
{
    if (GetHost()->GetMode() == modeChoosing)
        flight_ = {};
    TBufWindow::ChangeAppearance();
}

// A slow electron has the speed v = 2E/p. It is drawn five times too fast, or it would hardly move.
void TPhotonkickAction::Move()
{
    if (!flight_.hasCollided) {
        const int tipX = PhotonTip({photonStartX + flight_.photonWay, 0}, {1, 0}, scattering_.wavelength).x;
        flight_.hasCollided = tipX + 1 >= Centre().x;
        flight_.photonWay = (flight_.hasCollided ? 0 : flight_.photonWay) + photonSpeed;
        return;
    }
    constexpr double exaggeration = 5;
    const double energy = 1 / scattering_.wavelength - 1 / scattering_.ScatteredWavelength(); // in hc/nm
    flight_.photonWay += photonSpeed;
    flight_.electronWay += exaggeration * photonSpeed * 2 * energy / scattering_.ElectronMomentum().Length();
    flight_.isOver = IsAtTheEdge();
}

bool TPhotonkickAction::IsAtTheEdge() const
{
    const TPoint photon = PhotonTip(ScatteredTail(), scattering_.ScatteredMomentum().Direction(),
                                    scattering_.ScatteredWavelength());
    const TPoint electron = ElectronMomentumTip();
    return photon.x < 10 || photon.y < 10 || photon.x > Width() - 10 || electron.x > Width() - 20 ||
           electron.y > Height() - 20;
}

TPoint TPhotonkickAction::ScatteredTail() const
{
    return Moved(Centre(), flight_.photonWay * scattering_.ScatteredMomentum().Direction());
}

TPoint TPhotonkickAction::Electron() const
{
    return Moved(Centre(), flight_.electronWay * scattering_.ElectronMomentum().Direction());
}

TPoint TPhotonkickAction::ElectronMomentumTip() const
{
    const TVector momentum = scattering_.ElectronMomentum();
    return Moved(Electron(), (0.6 * momentum.Length() + 10) * momentum.Direction());
}

void TPhotonkickAction::Show(TDC& dc) const
{
    const bool isAboutToBeCleared =
        GetHost()->GetMode() != modeChoosing && GetHost()->GetRequestedMode() == modeChoosing;
    if (isAboutToBeCleared)
        return;
    TBufWindow::Show(dc);
    const TPenSaver pen(dc);
    dc.SelectObject(TPen(TColor::LtGray));
    DrawLine(dc, {5, Centre().y}, {Width() - 5, Centre().y});
    if (flight_.hasCollided) {
        DrawScatteredPhoton(dc);
        DrawKickedElectron(dc);
    } else {
        DrawElectron(dc, Centre());
        DrawLabel(dc, TEXT_ELECTRON, Centre().OffsetBy(-16, 15));
        DrawIncidentPhoton(dc);
    }
}

void TPhotonkickAction::DrawIncidentPhoton(TDC& dc) const
{
    const TPoint tail(photonStartX + flight_.photonWay, Centre().y);
    DrawPhoton(dc, tail, {1, 0}, scattering_.wavelength);
    DrawLabel(dc, TEXT_INCIDENT, PhotonTip(tail, {1, 0}, scattering_.wavelength));
}

void TPhotonkickAction::DrawScatteredPhoton(TDC& dc) const
{
    const TPoint tail = ScatteredTail();
    const int markRadius = TruncInt(16 - scattering_.degrees / 20);
    if (flight_.photonWay > markRadius + 10) {
        DrawAngleMark(dc, Centre(), markRadius, tail);
        DrawLabel(dc, TEXT_ANGLE, Centre().OffsetBy(markRadius + 2, -1));
    }
    DrawTrack(dc, Centre(), tail);

    const TVector direction = scattering_.ScatteredMomentum().Direction();
    const double wavelength = scattering_.ScatteredWavelength();
    DrawPhoton(dc, tail, direction, wavelength);

    // The label stands above the wave: to its left while it goes to the right, and to its right otherwise.
    const TVector aside = direction.x > 0 ? 9 * Across(direction) - TVector{32, 0} : -9 * Across(direction);
    DrawLabel(dc, TEXT_SCATTERED, Moved(PhotonTip(tail, direction, wavelength), aside - 23 * direction));
}

void TPhotonkickAction::DrawKickedElectron(TDC& dc) const
{
    DrawTrack(dc, Centre(), Electron());
    dc.SelectObject(TPen(TColor::White));
    DrawArrow(dc, Electron(), ElectronMomentumTip(), headSize);
    DrawElectron(dc, Electron());

    const TVector direction = scattering_.ElectronMomentum().Direction();
    DrawLabel(dc, TEXT_ELECTRON,
              Moved(Electron(), (6 - 11 * direction.x) * direction - 20 * Across(direction)));
    DrawLabel(dc, TEXT_ELECTRON_MOMENTUM, ElectronMomentumTip());
}
