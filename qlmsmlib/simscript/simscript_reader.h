#pragma once

#include "qlmsmlib/simscript/operations.h"
#include "qlmsmlib/simscript/script_reader.h"

// Runs SimScript, a small typed language that drives one simulation through its named properties:
//
//     "the simulation's id"
//     {
//         user(false);
//         speed = 2 * speed;                  // a property
//         start = true;
//         wait_event();                       // until a process of the simulation completes
//         if (distance > 10) result.show();
//         loop { angle += 1; do_step(); }     // until the simulation closes
//     }
//
// Values are float, point, bool and string, converted only by casts: float(b), point(x, y). The head is read
// at once, the rest is compiled at the first run. A mistake shows its line in a box and ends the script.
class TSimScriptReader : public TScriptReaderBase
{
public:
    explicit TSimScriptReader(const string& script);
    ~TSimScriptReader() override;

    void ExecuteScript() override;
    const char* GetScriptSimId() const override { return simId_.c_str(); }
    string GetMnemonicCode() const; // a listing of what was compiled

    class TXSimScript : public TQLMException
    {
    public:
        explicit TXSimScript(const string& message);
        ~TXSimScript() override;
    };

private:
    // clang-format off
    enum TTokenKind {
        tkIdentifier, tkNumber, tkString, tkEnd,
        tkIf, tkElse, tkLoop, tkBreak, tkContinue, tkReturn, tkBool, tkFloat, tkPoint, tkStringType, tkVoid,
        tkSimulation, tkTrue, tkFalse,
        tkAssign, tkAssignAdd, tkAssignSub, tkAssignMul, tkAssignDiv, tkAdd, tkSub, tkMul, tkDiv, tkRemainder,
        tkAssignRemainder, tkPower, tkAssignPower, tkInc, tkDec, tkLess, tkLessOrEqual, tkGreater,
        tkGreaterOrEqual, tkEquals, tkNotEquals, tkQuestion, tkColon, tkSemicolon, tkComma, tkDot, tkOpen, tkClose,
        tkOpenBrace, tkCloseBrace
    };
    // clang-format on
    struct TWord {
        const char* text;
        TTokenKind kind;
    };
    static const TWord keywords[];
    static const TWord delimiters[];

    struct TFunction {
        const char* name;
        const char* signature; // a letter for each argument: b for bool, f for float
        const char* mnemonic;
        void (TSimScriptReader::*effect)(TSSStorage&);
    };
    // Null when there is none.
    static const TFunction* FindSimulationFunction(const string& name);
    static const TFunction* FindPropertyFunction(const string& name);

    // What an expression leaves on the stack.
    struct TExpressionType {
        TSSType type = ssVoid;
        bool property = false;               // the property itself, which can be set; else a value
        const TFunction* function = nullptr; // it is to be called
    };

    // Tokens
    void ReadToken();
    void SkipSpaces();
    void SkipOldComment();
    bool Accept(TTokenKind kind); // reads on if this is the token
    void Expect(TTokenKind kind, const char* message);

    // Statements add themselves to the block.
    void ReadScript();
    void ReadStatement(TSSBlockStatement& block);
    void ReadCompoundStatement(TSSBlockStatement& block);
    void ReadIfStatement(TSSBlockStatement& block);
    void ReadLoopStatement(TSSBlockStatement& block);
    void ReadExpressionStatement(TSSBlockStatement& block);

    TExpressionType ReadExpression(TSSExpression& expression);
    TExpressionType ReadAssignmentExpression(TSSExpression& expression);
    TExpressionType ReadConditionalExpression(TSSExpression& expression);
    TExpressionType ReadBinaryExpression(TSSExpression& expression, int precedence = 0);
    TExpressionType ReadUnaryExpression(TSSExpression& expression);
    TExpressionType ReadPostfixExpression(TSSExpression& expression);
    TExpressionType ReadCastExpression(TSSExpression& expression, TSSType type);
    TExpressionType ReadPointExpression(TSSExpression& expression);
    void ReadCall(TSSExpression& expression, const TFunction& function);
    TExpressionType ReadPrimaryExpression(TSSExpression& expression);
    TExpressionType ReadIdentifier(TSSExpression& expression);

    // Code
    void Append(TSSExpression& expression, const string& mnemonic, const TSSOp::TEffect& effect);
    void Generate(TSSExpression& expression, TSSOperation operation, TSSType type);
    void GenerateBinary(TSSExpression& expression, TSSOperation operation, TSSType left, TSSType right);
    void GenerateCast(TSSExpression& expression, TSSType from, TSSType to);
    void GeneratePop(TSSExpression& expression, const TExpressionType& value);
    // A property becomes a copy of its value, which later operations may change.
    TExpressionType GenerateCopy(TSSExpression& expression, const TExpressionType& value);
    // False when there is no such property.
    template <class T, class TProperty>
    bool GenerateProperty(TSSExpression& expression, const TPropertyRegistrar<TProperty>& properties);
    void CheckLValue(const TExpressionType& value) const;

    // What the functions do
    void CallDoStep(TSSStorage&);
    void CallPause(TSSStorage&);
    void CallShow(TSSStorage& storage);
    void CallUser(TSSStorage& storage);
    void CallWaitEvent(TSSStorage&);
    void CallWait(TSSStorage& storage);
    void CallShowProperty(TSSStorage& storage);
    void CallHideProperty(TSSStorage& storage);

    [[noreturn]] void SyntaxError(const string& message) const;
    void CatchScriptError(const TXSimScript& error);

    string simId_;
    size_t position_ = 0;
    int line_ = 1;
    TTokenKind token_ = tkEnd;
    string text_;      // of the token: a name, or what stands between quotes
    double value_ = 0; // of a number

    static constexpr int maxLevels = 1000;
    struct TLevel {
        explicit TLevel(TSimScriptReader& reader);
        ~TLevel() { --levels_; }
        int& levels_;
    };
    int levels_ = 0;

    TSSState state_;
    std::unique_ptr<TSSBlockStatement> main_;  // null until it is compiled
    TShowHideBase* currentProperty_ = nullptr; // the one put on the stack last
};
