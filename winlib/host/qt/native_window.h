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
    // Records what is selected in the menu, if that changed.
    void ReportMenuHint();

protected:
    void resizeEvent(QResizeEvent* event) override;
    void moveEvent(QMoveEvent* event) override;
    void showEvent(QShowEvent* event) override;
    void changeEvent(QEvent* event) override;
    void closeEvent(QCloseEvent* event) override;

private:
    int MenuHeight(int width) const;
    void Arrange();
    void ReportPlace();
    void SelectMenuBar();

    TNativeId id_;
    QMenuBar* menuBar_ = nullptr;
    TCanvas* canvas_;
    TRect wishedPlace_;   // of the canvas, until the window is shown
    TRect reportedPlace_; // what the window layer knows
    TNativeState reportedState_ = TNativeState::Hidden;
    int reportedHint_ = 0;
    QTimer settling_;
};
