#include "kit/config/conditions/Condition.h"

#include "base/errors/Errors.h"
#include "base/log/Dbg.h"
#include "base/log/ExceptionLog.h"
#include "kit/config/conditions/ConditionParser.h"

#include <algorithm>

Condition::Condition(std::string_view text) : _clauses(ConditionParser(text).Parse())
{
    _neverHolds = _clauses.empty() && text.find_first_not_of(" \t\r\n") != text.npos;
    if (_neverHolds)
        ExceptionLog::Write("condition", "\"" + std::string(text.substr(0, 200)) + "\" has no clause and never holds");
}

bool Condition::IsMatch(const ConditionArguments& arguments) const
{
    return !_neverHolds && std::ranges::all_of(
                               _clauses,
                               [&](const Clause& clause)
                               {
                                   const ConditionValue* value = arguments.Find(clause.Argument);
                                   if (!value)
                                       throw ArgumentError("Argument [" + clause.Argument + "] is absent.");
                                   const bool holds = Compare(*value, clause);
                                   Dbg::Log("[Condition]", clause.Argument, holds ? "holds" : "does not hold");
                                   return holds;
                               });
}

std::vector<std::string> Condition::ArgumentNames() const
{
    std::vector<std::string> names;
    for (const Clause& clause : _clauses)
    {
        if (std::ranges::find(names, clause.Argument) == names.end())
            names.push_back(clause.Argument);
    }
    return names;
}

bool Condition::Compare(const ConditionValue& value, const Clause& clause)
{
    if (value.index() != clause.Constant.index())
        throw ArgumentError("Argument [" + clause.Argument + "] is of another kind than its constant.");
    switch (clause.Comparison)
    {
    case Operator::Equal:
        return value == clause.Constant;
    case Operator::NotEqual:
        return value != clause.Constant;
    case Operator::Less:
        return value < clause.Constant;
    case Operator::More:
        return value > clause.Constant;
    case Operator::LessEqual:
        return value <= clause.Constant;
    case Operator::MoreEqual:
        return value >= clause.Constant;
    }
    return false;
}
