#include "qlmsmlib/simscript/program.h"

using std::chrono::steady_clock;

// The real clock: it goes on where a test stops the program's.
static constexpr std::chrono::milliseconds longestRun(100);

TXSSRunTime::TXSSRunTime(const string& message) : TQLMException(message) {}
TXSSRunTime::~TXSSRunTime() = default;

bool Accepts(const TBoolPropertyBase&, bool)
{
    return true;
}

bool Accepts(const TIntegerPropertyBase& property, double whole)
{
    return whole >= SHRT_MIN && whole <= SHRT_MAX && property.IsCorrect(static_cast<short>(whole));
}

void TSSStorage::Drop()
{
    if (!objects_.empty())
        objects_.pop_back();
}

void TSSBlockStatement::Begin()
{
    TSSStatement::Begin();
    current_ = 0;
    if (!statements_.empty())
        statements_[0]->Begin();
}

bool TSSBlockStatement::DoStep()
{
    if (current_ < statements_.size() && statements_[current_]->DoStep() && ++current_ < statements_.size())
        statements_[current_]->Begin();
    return current_ == statements_.size();
}

string TSSBlockStatement::GetMnemonicCode() const
{
    string code = Format("    begin // line #%d\n\n", line_);
    for (const auto& statement : statements_)
        code += "        " + statement->GetMnemonicCode() + "\n";
    return code + Format("    end   // begin at #%d\n\n", line_);
}

void TSSIfStatement::Begin()
{
    TSSStatement::Begin();
    chosen_ = state_.storage.Pop<bool>() ? &Then : &Else;
    chosen_->Begin();
}

string TSSIfStatement::GetMnemonicCode() const
{
    return "    if\n    then\n" + Then.GetMnemonicCode() + "    else\n" + Else.GetMnemonicCode();
}

bool TSSLoopStatement::DoStep()
{
    if (Body.DoStep()) {
        Body.Begin();
        if (steady_clock::now() - state_.begun > longestRun)
            state_.yields = true;
    }
    return false;
}
