#include "gliv/functions/errors.h"

#include "gliv/gliv_module.h"
#include "qlmislib/resources.h"

TXFuncBase::TXFuncBase(int textId) : TQLMException(LoadStringA(textId, GetGLIVModule())) {}
TXFuncBase::TXFuncBase(const string& message) : TQLMException(message) {}
TXFuncBase::~TXFuncBase() = default;

TXDomain::TXDomain() : TXFuncBase(27550) {}
TXDomain::~TXDomain() = default;

TXDirectFunc::~TXDirectFunc() = default;

TXDivFunc::TXDivFunc() : TXFuncBase(27570) {}
TXDivFunc::~TXDivFunc() = default;

TXRoot::TXRoot() : TXFuncBase(27572) {}
TXRoot::~TXRoot() = default;

TXFuncCompilerBase::TXFuncCompilerBase(unsigned position, const string& text)
    : TXFuncBase(LoadStringA(27600, GetGLIVModule()) + text), position_(position)
{
}
TXFuncCompilerBase::~TXFuncCompilerBase() = default;
