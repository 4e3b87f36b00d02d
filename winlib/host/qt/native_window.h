#pragma once

#include "winlib/host/host.h"
#include "winlib/host/qt/canvas.h"

#include <QElapsedTimer>
#include <QTimer>
#include <QWidget>

class QMenuBar;

// A window of the desktop: a canvas, under a menu bar if it has one. Tells the window layer where the canvas
// is and what the desktop does with the window.
class TNativeWindow : public QWidget
{
public:
    TNativeWindow(TNativeId id, const TNativeSpec& spec, const TNativeWindow* owner);

    TCanvas& Canvas() { return *canvas_; }

    void SetState(TNativeState state, bool activate);
    void Place(const TRect& canvas);
    void Raise(bool activate);

    void SetMenuBar(const TMenu* menu);
    void OpenMenuBar(char32_t letter);
    void BlockMenuBar(bool blocked);

    // Records what the desktop and the user changed since the last call: state, place, selected menu item. Qt
    // tells size and corner one after the other; asked when all events are taken in, they belong together.
    void ReportChanges();

protected:
    void resizeEvent(QResizeEvent* event) override;
    void showEvent(QShowEvent* event) override;
    void closeEvent(QCloseEvent* event) override;

private:
    int MenuHeight(int width) const;
    void Arrange();
    void ReportState();
    void ReportPlace();
    void ReportMenuHint();
    void SelectMenuBar();

    TNativeId id_;
    QMenuBar* menuBar_ = nullptr;
    TCanvas* canvas_;
    TRect reportedPlace_; // of the canvas, as the window layer knows it
    TRect toldPlace_;     // as Qt tells it
    TNativeState reportedState_ = TNativeState::Hidden;
    int reportedHint_ = 0;
    QTimer settling_; // its end brings a look at native events, and with it ReportChanges
};
