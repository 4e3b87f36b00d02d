#pragma once

#include "winlib/values/text.h"

// The base of the libraries' own errors. Exceptions cross module borders and outlive plug-ins: their
// destructors stand out of line, in the library.
class TQLMException : public xmsg
{
public:
    explicit TQLMException(const string& message);
    TQLMException(const TQLMException&);
    ~TQLMException() override;
    virtual const char* MessageText() const;
};

class TStackOverflow : public TQLMException
{
public:
    TStackOverflow(); // "stack overflow"
    TStackOverflow(const TStackOverflow&);
    ~TStackOverflow() override;
};

// Catches runaway recursion on the thread of the user interface, long before its stack ends.
bool IsCloseToStackOverflow();
void CheckStackOverflow(); // calls StackOverflow() when close
void StackOverflow();      // calls the handler
using TStackOverflowHandler = void (*)();
// Null brings back the one that throws TStackOverflow. Answers the handler before.
TStackOverflowHandler SetSOHandler(TStackOverflowHandler handler);
