#pragma once

#include "winlib/draw/objects.h"
#include "winlib/system/launch.h"

#include <functional>
#include <memory>

// A movie without its sound. The desktop's ffmpeg decodes it and sends the frames through a pipe.
class _AMovie
{
public:
    static constexpr int framesPerSecond = 25;
    static constexpr int failureEvent = 999;

    // Events come with a text and a caption.
    using TListener = std::function<void(int event, const string& text, const string& caption)>;
    explicit _AMovie(TListener listener) : listener_(std::move(listener)) {}

    void SetFileName(const string& name); // it then stands at its first frame
    const string& GetFileName() const { return fileName_; }
    void Run(); // from the start again, when it has come to its end
    void Pause() { isRunning_ = false; }
    void Stop(); // back to the first frame

    bool IsRunning() const { return isRunning_; }
    bool Advance();                                          // to the frame that is due; false: no new one
    const TBitmap* GetFrame() const { return frame_.get(); } // null: there is no movie

private:
    void Open();
    bool ReadFrame(int milliseconds);
    bool ReadHead(int milliseconds);
    void Fail(int textId);

    TListener listener_;
    string fileName_;
    std::unique_ptr<TPipedProgram> decoder_; // null at the end
    string head_, pixels_;                   // of the frame that is on its way
    std::unique_ptr<TBitmap> frame_;
    bool isRunning_ = false;
    bool isAtStart_ = false;
    std::uint32_t frameTime_ = 0; // when the shown frame was due
};
