#include "qlmsmlib/simscript/simscript_reader.h"

#include "winlib/rc.h"
#include "winlib/window/desktop.h"

TSimScriptReader::TXSimScript::TXSimScript(const string& message) : TQLMException(message) {}
TSimScriptReader::TXSimScript::~TXSimScript() = default;

TSimScriptReader::TSimScriptReader(const string& script) : TScriptReaderBase(script)
{
    try {
        ReadToken();
        if (token_ != tkString)
            SyntaxError("string with SIMID must be specified");
        simId_ = text_;
    } catch (const TXSimScript& error) {
        CatchScriptError(error);
    }
}

TSimScriptReader::~TSimScriptReader() = default;

void TSimScriptReader::ExecuteScript()
{
    try {
        if (!main_) {
            ReadScript();
            main_->Begin();
        }
        state_.yields = false;
        state_.begun = std::chrono::steady_clock::now();
        while (!state_.yields)
            if (main_->DoStep()) {
                EndOfScript();
                return;
            }
    } catch (const TXSSRunTime& error) {
        CatchScriptError(
            TXSimScript(Format("Run-time error at line %d:\n%s.", state_.line, error.MessageText())));
    } catch (const TXSimScript& error) {
        CatchScriptError(error);
    }
}

string TSimScriptReader::GetMnemonicCode() const
{
    return main_ ? "function ::\n" + main_->GetMnemonicCode() + "end of ::\n" : "";
}

void TSimScriptReader::SyntaxError(const string& message) const
{
    throw TXSimScript(Format("Syntax error at line %d:\n%s.", line_, message.c_str()));
}

void TSimScriptReader::CatchScriptError(const TXSimScript& error)
{
    EndOfScript();
    if (simId_.empty())
        simId_ = "unknown SIMID";
    const string text = string(error.MessageText()) + "\nScript will terminate.";
    MessageBox(nullptr, text.c_str(), ("SimScript Error (" + simId_ + ")").c_str(),
               MB_OK | MB_ICONEXCLAMATION);
}

// Every construct that may stand inside itself holds a level, so that endless nesting ends in a message.
TSimScriptReader::TLevel::TLevel(TSimScriptReader& reader) : levels_(reader.levels_)
{
    if (++levels_ > maxLevels)
        reader.SyntaxError("too deep nesting");
}

// The head was read when the reader was made.
void TSimScriptReader::ReadScript()
{
    ReadToken();
    main_ = std::make_unique<TSSBlockStatement>(state_, line_);
    ReadCompoundStatement(*main_);
    if (token_ != tkEnd)
        SyntaxError("unexpected lines after end of script");
}

void TSimScriptReader::ReadCompoundStatement(TSSBlockStatement& block)
{
    Expect(tkOpenBrace, "'{' expected");
    while (token_ != tkCloseBrace && token_ != tkEnd)
        ReadStatement(block);
    Expect(tkCloseBrace, "'}' expected");
}

void TSimScriptReader::ReadStatement(TSSBlockStatement& block)
{
    const TLevel level(*this);
    switch (token_) {
    case tkOpenBrace: // only groups: its statements join the block
        ReadCompoundStatement(block);
        break;
    case tkIf:
        ReadIfStatement(block);
        break;
    case tkLoop:
        ReadLoopStatement(block);
        break;
    case tkBreak: // understood, but without effect
    case tkContinue:
    case tkReturn:
        ReadToken();
        Expect(tkSemicolon, "';' expected");
        break;
    default:
        ReadExpressionStatement(block);
    }
}

void TSimScriptReader::ReadIfStatement(TSSBlockStatement& block)
{
    ReadToken();
    Expect(tkOpen, "'(' expected");
    auto condition = std::make_unique<TSSExpression>(state_, line_);
    const TExpressionType type = ReadExpression(*condition);
    Expect(tkClose, "')' expected");
    if (type.type != ssBool)
        SyntaxError("bool expression required in 'if' statement");
    block.Add(std::move(condition));

    auto choice = std::make_unique<TSSIfStatement>(state_, line_);
    ReadStatement(choice->Then);
    if (Accept(tkElse))
        ReadStatement(choice->Else);
    block.Add(std::move(choice));
}

void TSimScriptReader::ReadLoopStatement(TSSBlockStatement& block)
{
    ReadToken();
    auto loop = std::make_unique<TSSLoopStatement>(state_, line_);
    ReadStatement(loop->Body);
    block.Add(std::move(loop));
}

void TSimScriptReader::ReadExpressionStatement(TSSBlockStatement& block)
{
    if (Accept(tkSemicolon))
        return;
    auto expression = std::make_unique<TSSExpression>(state_, line_);
    GeneratePop(*expression, ReadExpression(*expression));
    Expect(tkSemicolon, "';' expected");
    block.Add(std::move(expression));
}

bool TSimScriptReader::Accept(TTokenKind kind)
{
    if (token_ != kind)
        return false;
    ReadToken();
    return true;
}

void TSimScriptReader::Expect(TTokenKind kind, const char* message)
{
    if (!Accept(kind))
        SyntaxError(message);
}
