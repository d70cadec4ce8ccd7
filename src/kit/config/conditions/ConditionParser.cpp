#include "kit/config/conditions/ConditionParser.h"

#include "base/errors/Errors.h"
#include "base/text/Numbers.h"

#include <algorithm>
#include <cctype>

namespace
{
// Every byte of a letter outside ASCII belongs to a word, too.
bool IsWord(char c)
{
    return std::isalnum(static_cast<unsigned char>(c)) || c == '_' || c == '.' || (c & 0x80);
}

bool IsName(char c)
{
    return IsWord(c) || c == ':';
}

bool IsOperator(char c)
{
    return c == '<' || c == '>' || c == '=' || c == '!';
}

bool IsNumber(char c)
{
    return (c >= '0' && c <= '9') || c == '.';
}

bool IsSameWord(std::string_view text, std::string_view lowerCase)
{
    return std::ranges::equal(
        text, lowerCase, [](char a, char b) { return std::tolower(static_cast<unsigned char>(a)) == b; });
}
}

std::vector<Condition::Clause> ConditionParser::Parse()
{
    std::vector<Condition::Clause> clauses;
    // Where the previous clause ended.
    size_t end = _text.npos;
    while ((_place = _text.find('[', _place)) != _text.npos)
    {
        const size_t begin = _place;
        std::optional<Condition::Clause> clause = TakeClause();
        if (!clause)
        {
            _place = begin + 1;
            continue;
        }
        // If clauses follow each other with nothing in between, only the last one counts.
        if (begin == end)
            clauses.pop_back();
        clauses.push_back(std::move(*clause));
        end = _place;
    }
    return clauses;
}

std::optional<Condition::Clause> ConditionParser::TakeClause()
{
    if (!TakeOne('['))
        return {};
    const std::string_view name = Take(&IsName);
    if (name.empty() || !TakeOne(']'))
        return {};
    TakeSpace();
    const std::string_view comparison = Take(&IsOperator, 2);
    if (comparison.empty())
        return {};
    TakeSpace();
    const std::string_view constant = TakeConstant();
    if (constant.empty())
        return {};
    return Condition::Clause{std::string(name), ToOperator(comparison), ToConstant(constant)};
}

std::string_view ConditionParser::Take(bool (*belongs)(char), size_t longest)
{
    const size_t begin = _place;
    while (_place < _text.size() && _place - begin < longest && belongs(_text[_place]))
        ++_place;
    return _text.substr(begin, _place - begin);
}

bool ConditionParser::TakeOne(char character)
{
    if (_place >= _text.size() || _text[_place] != character)
        return false;
    ++_place;
    return true;
}

void ConditionParser::TakeSpace()
{
    Take([](char c) { return std::isspace(static_cast<unsigned char>(c)) != 0; }, 1);
}

std::string_view ConditionParser::TakeConstant()
{
    const size_t begin = _place;
    for (const std::string_view word : {"true", "false"})
    {
        if (IsSameWord(_text.substr(begin, word.size()), word))
        {
            _place += word.size();
            return _text.substr(begin, word.size());
        }
    }
    if (TakeOne('\''))
    {
        Take(&IsWord);
        return TakeOne('\'') ? _text.substr(begin, _place - begin) : "";
    }
    TakeOne('-');
    return Take(&IsNumber).empty() ? "" : _text.substr(begin, _place - begin);
}

Condition::Operator ConditionParser::ToOperator(std::string_view text)
{
    using Operator = Condition::Operator;
    static const std::pair<std::string_view, Operator> operators[] = {
        {"==", Operator::Equal}, {"=", Operator::Equal}, {"!=", Operator::NotEqual},  {"<>", Operator::NotEqual},
        {"<", Operator::Less},   {">", Operator::More},  {"<=", Operator::LessEqual}, {">=", Operator::MoreEqual}};
    for (const auto& [name, value] : operators)
    {
        if (name == text)
            return value;
    }
    throw ArgumentError("Wrong operator string value: " + std::string(text));
}

ConditionValue ConditionParser::ToConstant(std::string_view text)
{
    if (text.front() == '\'')
        return std::string(text.substr(1, text.size() - 2));
    if (IsSameWord(text, "true"))
        return true;
    if (IsSameWord(text, "false"))
        return false;
    if (const auto whole = TryParseNumber<int>(text))
        return *whole;
    if (const auto real = TryParseNumber<float>(text))
        return *real;
    throw ArgumentError("Wrong value string: " + std::string(text));
}
