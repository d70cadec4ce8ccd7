#pragma once

#include "kit/config/conditions/Condition.h"

#include <optional>

// Finds the clauses in the text of a condition: [Name] >= 5, [Name]='text', [Name] != true.
class ConditionParser
{
public:
    explicit ConditionParser(std::string_view text) : _text(text) {}

    std::vector<Condition::Clause> Parse();

private:
    // Reads the clause that begins at the current place; empty if there is none.
    std::optional<Condition::Clause> TakeClause();
    std::string_view Take(bool (*belongs)(char), size_t longest = std::string_view::npos);
    bool TakeOne(char character);
    void TakeSpace();
    std::string_view TakeConstant();

    static Condition::Operator ToOperator(std::string_view text);
    static ConditionValue ToConstant(std::string_view text);

    std::string_view _text;
    size_t _place = 0;
};
