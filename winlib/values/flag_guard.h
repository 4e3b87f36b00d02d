#pragma once

// Keeps a flag set while it lives.
class TFlagGuard
{
public:
    explicit TFlagGuard(bool& flag) : flag_(flag) { flag_ = true; }
    ~TFlagGuard() { flag_ = false; }
    TFlagGuard(const TFlagGuard&) = delete;

private:
    bool& flag_;
};
