#include "qlmsmlib/simscript/simscript_reader.h"

#include "qlmislib/simulation_window.h"

#include <algorithm>

TSimScriptReader::TExpressionType TSimScriptReader::ReadExpression(TSSExpression& expression)
{
    TExpressionType last = ReadAssignmentExpression(expression);
    while (Accept(tkComma)) {
        GeneratePop(expression, last);
        last = ReadAssignmentExpression(expression);
    }
    return last;
}

TSimScriptReader::TExpressionType TSimScriptReader::ReadAssignmentExpression(TSSExpression& expression)
{
    static const struct {
        TTokenKind token;
        TSSOperation operation;
    } assignments[] = {{tkAssign, ssAssign},
                       {tkAssignAdd, ssAdd},
                       {tkAssignSub, ssSub},
                       {tkAssignMul, ssMul},
                       {tkAssignDiv, ssDiv}};

    const TLevel level(*this);
    const TExpressionType left = ReadConditionalExpression(expression);
    for (const auto& assignment : assignments)
        if (Accept(assignment.token)) {
            CheckLValue(left);
            const TExpressionType right = ReadAssignmentExpression(expression);
            GenerateBinary(expression, assignment.operation, left.type, right.type);
            break;
        }
    return left;
}

TSimScriptReader::TExpressionType TSimScriptReader::ReadConditionalExpression(TSSExpression& expression)
{
    const TLevel level(*this);
    const TExpressionType condition = ReadBinaryExpression(expression);
    if (!Accept(tkQuestion))
        return condition;
    if (condition.type != ssBool)
        SyntaxError("only bool expression may be used as condition");

    auto choice = std::make_unique<TSSIfStatement>(state_, line_);
    TExpressionType yes = ReadExpression(choice->Then);
    Expect(tkColon, "':' required in conditional expression");
    const TExpressionType no = ReadConditionalExpression(choice->Else);
    if (yes.type != no.type)
        SyntaxError("different types in conditional expression");
    if (!yes.property || !no.property) {
        yes = GenerateCopy(choice->Then, yes);
        GenerateCopy(choice->Else, no);
    }
    expression.Add(std::move(choice));
    return yes;
}

TSimScriptReader::TExpressionType TSimScriptReader::ReadBinaryExpression(TSSExpression& expression,
                                                                         int precedence)
{
    static constexpr int comparisons = 2; // precedences below
    static constexpr int tightest = 3;
    static const struct {
        TTokenKind token;
        TSSOperation operation;
        int precedence;
    } operators[] = {
        {tkEquals, ssEquals, 0},   {tkNotEquals, ssNotEquals, 0},
        {tkLess, ssLess, 1},       {tkLessOrEqual, ssLessOrEqual, 1},
        {tkGreater, ssGreater, 1}, {tkGreaterOrEqual, ssGreaterOrEqual, 1},
        {tkAdd, ssAdd, 2},         {tkSub, ssSub, 2},
        {tkMul, ssMul, 3},         {tkDiv, ssDiv, 3},
    };

    if (precedence > tightest)
        return ReadUnaryExpression(expression);
    TExpressionType left = ReadBinaryExpression(expression, precedence + 1);
    for (;;) {
        const auto* found = std::ranges::find_if(
            operators, [&](const auto& o) { return o.token == token_ && o.precedence == precedence; });
        if (found == std::end(operators))
            return left;
        const bool compares = precedence < comparisons;
        if (!compares)
            left = GenerateCopy(expression, left); // the result takes its place
        ReadToken();
        const TExpressionType right = ReadBinaryExpression(expression, precedence + 1);
        GenerateBinary(expression, found->operation, left.type, right.type);
        left = {compares ? ssBool : left.type};
    }
}

TSimScriptReader::TExpressionType TSimScriptReader::ReadUnaryExpression(TSSExpression& expression)
{
    const TLevel level(*this);
    if (Accept(tkAdd))
        return GenerateCopy(expression, ReadUnaryExpression(expression));
    if (Accept(tkSub)) {
        const TExpressionType value = ReadUnaryExpression(expression);
        Generate(expression, ssMinus, value.type);
        return {value.type};
    }
    if (token_ != tkInc && token_ != tkDec)
        return ReadPostfixExpression(expression);
    const TSSOperation operation = token_ == tkInc ? ssInc : ssDec;
    ReadToken();
    const TExpressionType value = ReadUnaryExpression(expression);
    CheckLValue(value);
    Generate(expression, operation, value.type);
    return value;
}

TSimScriptReader::TExpressionType TSimScriptReader::ReadPostfixExpression(TSSExpression& expression)
{
    switch (token_) {
    case tkFloat:
        return ReadCastExpression(expression, ssFloat);
    case tkBool:
        return ReadCastExpression(expression, ssBool);
    case tkStringType:
        return ReadCastExpression(expression, ssString);
    case tkVoid:
        return ReadCastExpression(expression, ssVoid);
    case tkPoint:
        return ReadPointExpression(expression);
    default:
        break;
    }

    TExpressionType value = ReadPrimaryExpression(expression);
    for (;;) {
        if (token_ == tkInc || token_ == tkDec) {
            CheckLValue(value);
            Generate(expression, token_ == tkInc ? ssInc : ssDec, value.type);
            value = GenerateCopy(expression, value);
            ReadToken();
        } else if (Accept(tkDot)) {
            if (token_ != tkIdentifier)
                SyntaxError("identifier expected");
            if (!value.property)
                SyntaxError("point expression is not fully supported yet");
            value = {ssVoid, false, FindPropertyFunction(text_)};
            if (!value.function)
                SyntaxError("unknown method is called for property");
            ReadToken();
        } else if (Accept(tkOpen)) {
            if (!value.function)
                SyntaxError("trying to call non-function");
            ReadCall(expression, *value.function);
            value = {};
        } else {
            return value;
        }
    }
}

TSimScriptReader::TExpressionType TSimScriptReader::ReadCastExpression(TSSExpression& expression,
                                                                       TSSType type)
{
    ReadToken();
    Expect(tkOpen, "'(' expected");
    const TExpressionType value = ReadAssignmentExpression(expression);
    if (type == ssVoid) {
        GeneratePop(expression, value);
    } else {
        GenerateCast(expression, value.type, type);
        if (value.type == type)
            GenerateCopy(expression, value);
    }
    Expect(tkClose, "')' expected");
    return {type};
}

// point(p), or point(x, y)
TSimScriptReader::TExpressionType TSimScriptReader::ReadPointExpression(TSSExpression& expression)
{
    ReadToken();
    Expect(tkOpen, "'(' expected");
    const TExpressionType first = ReadAssignmentExpression(expression);
    if (Accept(tkComma)) {
        const TExpressionType second = ReadAssignmentExpression(expression);
        Expect(tkClose, "')' expected");
        if (first.type != ssFloat || second.type != ssFloat)
            SyntaxError("type casting required");
        Append(expression, "point", PointFromFloats);
    } else {
        Expect(tkClose, "missing close bracket");
        GenerateCast(expression, first.type, ssPoint);
        GenerateCopy(expression, first);
    }
    return {ssPoint};
}

void TSimScriptReader::ReadCall(TSSExpression& expression, const TFunction& function)
{
    for (const char* letter = function.signature; *letter; ++letter) {
        const TExpressionType argument = ReadAssignmentExpression(expression);
        GenerateCast(expression, argument.type, *letter == 'b' ? ssBool : ssFloat);
        if (!Accept(tkComma) && token_ != tkClose)
            SyntaxError("',' or ')' expected");
    }
    Expect(tkClose, "')' expected");
    Append(expression, function.mnemonic,
           [this, effect = function.effect](TSSStorage& storage) { (this->*effect)(storage); });
}

TSimScriptReader::TExpressionType TSimScriptReader::ReadPrimaryExpression(TSSExpression& expression)
{
    TExpressionType type;
    switch (token_) {
    case tkIdentifier:
        type = ReadIdentifier(expression);
        break;
    case tkNumber:
        Append(expression, Format("push %le", value_), [value = value_](TSSStorage& s) { s.Push(value); });
        type = {ssFloat};
        break;
    case tkString:
        Append(expression, "push \"" + text_ + "\"", [value = text_](TSSStorage& s) { s.Push(value); });
        type = {ssString};
        break;
    case tkTrue:
    case tkFalse:
        Append(expression, token_ == tkTrue ? "push true" : "push false",
               [value = token_ == tkTrue](TSSStorage& s) { s.Push(value); });
        type = {ssBool};
        break;
    case tkOpen:
        ReadToken();
        type = ReadExpression(expression);
        Expect(tkClose, "')' expected");
        return type;
    default:
        SyntaxError("incorrect syntax");
    }
    ReadToken();
    return type;
}

// Properties of the simulation hide functions of the same name.
TSimScriptReader::TExpressionType TSimScriptReader::ReadIdentifier(TSSExpression& expression)
{
    const TSimulationWindow& window = *GetSimulation();
    if (auto* item = window.showHideItems[window.showHideItems.Find(text_)]) {
        Append(expression, "select " + text_, [this, item](TSSStorage& s) {
            currentProperty_ = item;
            s.Push(0.0); // a call takes it away again
        });
        return {ssVoid, true};
    }
    if (GenerateProperty<double>(expression, window.floatingProperties) ||
        GenerateProperty<double>(expression, window.integerProperties))
        return {ssFloat, true};
    if (GenerateProperty<TPoint>(expression, window.pointProperties))
        return {ssPoint, true};
    if (GenerateProperty<bool>(expression, window.boolProperties))
        return {ssBool, true};
    if (GenerateProperty<string>(expression, window.stringProperties))
        return {ssString, true};

    const TFunction* function = FindSimulationFunction(text_);
    if (!function)
        SyntaxError("undefined identifier");
    return {ssVoid, false, function};
}

template <class T, class TProperty>
bool TSimScriptReader::GenerateProperty(TSSExpression& expression,
                                        const TPropertyRegistrar<TProperty>& properties)
{
    TProperty* property = properties[properties.Find(text_)];
    if (property)
        Append(expression, "push simulation." + text_, [this, property](TSSStorage& s) {
            currentProperty_ = property;
            s.PushObject(std::make_unique<TSSProperty<T, TProperty>>(*property));
        });
    return property;
}

void TSimScriptReader::Append(TSSExpression& expression, const string& mnemonic, const TSSOp::TEffect& effect)
{
    expression.Add(std::make_unique<TSSOp>(state_, line_, mnemonic, effect));
}

void TSimScriptReader::Generate(TSSExpression& expression, TSSOperation operation, TSSType type)
{
    if (type == ssVoid)
        SyntaxError("no operations defined for void");
    const TSSOperationRow& row = ssOperations[operation];
    if (!row.effects[type])
        SyntaxError(Format("%s is not defined for %s", row.name, ssTypeNames[type]));
    Append(expression, Format("%s %s", row.mnemonic, ssTypeNames[type]), row.effects[type]);
}

void TSimScriptReader::GenerateBinary(TSSExpression& expression, TSSOperation operation, TSSType left,
                                      TSSType right)
{
    if (left != right)
        SyntaxError("type casting required");
    Generate(expression, operation, left);
}

void TSimScriptReader::GenerateCast(TSSExpression& expression, TSSType from, TSSType to)
{
    if (from == ssVoid)
        SyntaxError("no operations defined for void");
    if (from == ssBool && to == ssFloat)
        Append(expression, "float", FloatFromBool);
    else if (from == ssFloat && to == ssBool)
        Append(expression, "bool", BoolFromFloat);
    else if (from != to)
        SyntaxError(Format("can't cast from %s to %s", ssTypeNames[from], ssTypeNames[to]));
}

void TSimScriptReader::GeneratePop(TSSExpression& expression, const TExpressionType& value)
{
    if (value.type != ssVoid)
        Generate(expression, ssPop, value.type);
}

TSimScriptReader::TExpressionType TSimScriptReader::GenerateCopy(TSSExpression& expression,
                                                                 const TExpressionType& value)
{
    if (value.property && value.type != ssVoid)
        Generate(expression, ssReplace, value.type);
    return {value.type};
}

void TSimScriptReader::CheckLValue(const TExpressionType& value) const
{
    if (!value.property)
        SyntaxError("l-value required");
}
