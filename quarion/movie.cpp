#include "quarion/movie.h"

#include "quarion/resources.h"
#include "winlib/draw/surface.h"
#include "winlib/modules/module.h"
#include "winlib/values/files.h"
#include "winlib/window/desktop.h"

#include <algorithm>
#include <cstdio>
#include <filesystem>

namespace
{

constexpr int frameMilliseconds = 1000 / _AMovie::framesPerSecond;
constexpr int openingMilliseconds = 10000;
constexpr int greatestSide = 8192;

// With "file:" before it no name is taken for an option or a protocol, and what the file names in turn can
// only be files.
std::vector<string> DecoderCommand(const string& path)
{
    return {"ffmpeg", "-nostdin",   "-protocol_whitelist",
            "file",   "-i",         "file:" + std::filesystem::absolute(path).string(),
            "-an",    "-r",         std::to_string(_AMovie::framesPerSecond),
            "-f",     "image2pipe", "-pix_fmt",
            "rgb24",  "-c:v",       "ppm",
            "pipe:1"};
}

void Fill(const TBitmap& picture, const string& pixels)
{
    const auto* rgb = reinterpret_cast<const std::uint8_t*>(pixels.data());
    for (int y = 0; y < picture.Height(); ++y)
        for (int x = 0; x < picture.Width(); ++x, rgb += 3)
            picture.Surface()->Row(y)[x] = PixelOf(TColor(rgb[0], rgb[1], rgb[2]));
}

} // namespace

void _AMovie::SetFileName(const string& name)
{
    fileName_ = name;
    frame_.reset();
    Open();
}

void _AMovie::Open()
{
    isRunning_ = false;
    isAtStart_ = true;
    head_.clear();
    pixels_.clear();
    const string path = FindStoredFile(fileName_);
    if (path.empty())
        return Fail(TEXT_NOMOVIE);
    decoder_ = std::make_unique<TPipedProgram>(DecoderCommand(path));
    if (!decoder_->IsStarted())
        Fail(TEXT_NODECODER);
    else if (!ReadFrame(openingMilliseconds))
        Fail(TEXT_NOMOVIE);
}

void _AMovie::Fail(int textId)
{
    decoder_.reset();
    frame_.reset();
    const TModule& program = TModule::Program();
    listener_(failureEvent, program.LoadText(textId), program.LoadText(TEXT_ERROR));
}

void _AMovie::Run()
{
    if (!decoder_ && frame_)
        Open();
    if (!decoder_ || isRunning_)
        return;
    isRunning_ = true;
    isAtStart_ = false;
    frameTime_ = GetTickCount();
}

void _AMovie::Stop()
{
    if (frame_ && !isAtStart_)
        Open();
}

// A machine that can't keep up plays slowly.
bool _AMovie::Advance()
{
    const std::uint32_t waited = GetTickCount() - frameTime_;
    if (!isRunning_ || waited < frameMilliseconds)
        return false;
    if (ReadFrame(frameMilliseconds / 2)) {
        frameTime_ += waited < 3 * frameMilliseconds ? frameMilliseconds : waited;
        return true;
    }
    if (decoder_->IsAtEnd()) {
        decoder_.reset();
        isRunning_ = false;
    }
    return false;
}

// Three lines: "P6", width and height, "255".
bool _AMovie::ReadHead(int milliseconds)
{
    while (std::ranges::count(head_, '\n') < 3)
        if (!decoder_->ReadUpTo(head_, head_.size() + 1, milliseconds))
            return false;
    return true;
}

bool _AMovie::ReadFrame(int milliseconds)
{
    TSize size;
    if (!ReadHead(milliseconds) || std::sscanf(head_.c_str(), "P6 %5d %5d", &size.cx, &size.cy) != 2 ||
        std::min(size.cx, size.cy) < 1 || std::max(size.cx, size.cy) > greatestSide ||
        !decoder_->ReadUpTo(pixels_, 3 * static_cast<size_t>(size.cx) * size.cy, milliseconds))
        return false;
    if (!frame_ || frame_->Size() != size)
        frame_ = std::make_unique<TBitmap>(size);
    Fill(*frame_, pixels_);
    head_.clear();
    pixels_.clear();
    return true;
}
