#pragma once

#include "winlib/host/host.h"
#include "winlib/host/qt/native_window.h"

#include <QAbstractNativeEventFilter>
#include <QTimer>

#include <atomic>
#include <map>
#include <memory>

// The desktop through Qt. Needs the QApplication.
class TQtHost : public THost, private QAbstractNativeEventFilter
{
public:
    TQtHost();
    ~TQtHost() override;

    void CreateNative(TNativeId id, const TNativeSpec& spec) override;
    void DestroyNative(TNativeId id) override;
    void SetNativeState(TNativeId id, TNativeState state, bool activate) override;
    void PlaceNative(TNativeId id, const TRect& canvas) override;
    void RaiseNative(TNativeId id, bool activate) override;
    void SetNativeTitle(TNativeId id, const string& title) override;
    void SetNativeIcon(TNativeId id, const TIcon& icon) override;

    void SetMenuBar(TNativeId id, const TMenu* menu) override;
    void OpenMenuBar(TNativeId id, char32_t letter) override;
    void BlockMenuBar(TNativeId id, bool blocked) override;
    void OpenPopupMenu(TNativeId id, const TMenu& menu, const TPoint& screen, const TRect* keepOpen) override;
    void AskForFile(TNativeId owner, const TFileQuestion& question) override;

    void ShowPicture(TNativeId id, const TSurface& picture, const std::vector<TRect>& changed) override;
    void SetPointer(TNativeId id, const TCursorImage* image, int system) override;

    void TakeEvents() override;
    void Wait(int milliseconds) override;
    void WakeUp() override;
    void Pause(int milliseconds) override;

    string ClipboardText() override;
    void SetClipboardText(const string& text) override;

    std::uint32_t Ticks() override;
    std::vector<TRect> Screens() override;
    TRect WorkArea() override;

private:
    bool nativeEventFilter(const QByteArray& type, void* message, qintptr* result) override;
    void ReportActive(const QWindow* focused);
    void WaitForEvents(int milliseconds);
    void AfterEvents();
    TNativeWindow* Find(TNativeId id) const;

    std::map<TNativeId, std::unique_ptr<TNativeWindow>> windows_;
    TNativeId reportedActive_ = 0;
    QTimer alarm_;
    std::atomic<bool> woken_ = false;
};
