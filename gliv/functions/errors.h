#pragma once

#include "qlmislib/exceptions.h"

// Every failure of evaluating or compiling a function. Each kind loads its text when it is built. The
// destructors stand in this library, so that an error outlives the plug-in that threw it.
class TXFuncBase : public TQLMException
{
public:
    ~TXFuncBase() override;

protected:
    explicit TXFuncBase(int textId);
    explicit TXFuncBase(const string& message);
};

// An argument outside the domain of a function.
class TXDomain : public TXFuncBase
{
public:
    TXDomain();
    ~TXDomain() override;
};

// The same, of a plain function wrapped as an object.
class TXDirectFunc : public TXDomain
{
public:
    ~TXDirectFunc() override;
};

class TXDivFunc : public TXFuncBase
{
public:
    TXDivFunc();
    ~TXDivFunc() override;
};

// For code that looks for roots of functions.
class TXRoot : public TXFuncBase
{
public:
    TXRoot();
    ~TXRoot() override;
};

// A mistake in the text of a formula.
class TXFuncCompilerBase : public TXFuncBase
{
public:
    TXFuncCompilerBase(unsigned position, const string& text);
    ~TXFuncCompilerBase() override;

    // Bytes of the formula read when the mistake was found.
    unsigned GetPosition() const { return position_; }

private:
    unsigned position_;
};
