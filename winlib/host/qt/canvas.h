#pragma once

#include "winlib/host/host.h"

#include <QWidget>

#include <map>
#include <vector>

// The part of a native window that shows a composed picture and takes mouse and keys.
class TCanvas : public QWidget
{
public:
    TCanvas(TNativeId id, QWidget* parent);

    // The picture is kept by reference: see THost::ShowPicture.
    void ShowPicture(const TSurface& picture, const std::vector<TRect>& changed);
    void SetPointer(const TCursorImage* image, int system);

    // Records the release of every key that is still down: the window loses the keyboard, and the real
    // releases go elsewhere.
    void LetGoOfKeys();

protected:
    bool event(QEvent* event) override;
    bool focusNextPrevChild(bool) override { return false; }
    void focusOutEvent(QFocusEvent* event) override;
    void paintEvent(QPaintEvent* event) override;
    void mouseMoveEvent(QMouseEvent* event) override;
    void mousePressEvent(QMouseEvent* event) override;
    void mouseReleaseEvent(QMouseEvent* event) override;
    void mouseDoubleClickEvent(QMouseEvent* event) override;
    void leaveEvent(QEvent* event) override;
    void wheelEvent(QWheelEvent* event) override;
    void keyPressEvent(QKeyEvent* event) override;
    void keyReleaseEvent(QKeyEvent* event) override;

private:
    void PostMouse(THostEvent::TKind kind, const QMouseEvent& event);
    void PostKeyUp(int key, uint keys, std::uint32_t time, bool lost);
    void DrawSmoothly(QPainter& painter, const QRect& part);
    bool CopyPicture(QPainter& painter, const QRect& part);

    TNativeId id_;
    const TSurface* picture_ = nullptr;
    std::map<std::uint32_t, int> pressedKeys_; // scan code → virtual key
    int wheelRest_ = 0;                        // below a whole step
};
