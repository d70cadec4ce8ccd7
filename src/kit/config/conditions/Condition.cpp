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
    return !_neverHolds &&
           std::ranges::all_of(_clauses, [&](const Clause& clause) { return Holds(clause, arguments); });
}

void Condition::Check(const ConditionArguments& arguments) const
{
    for (const Clause& clause : _clauses)
        Holds(clause, arguments);
}

bool Condition::Holds(const Clause& clause, const ConditionArguments& arguments)
{
    const ConditionValue* value = arguments.Find(clause.Argument);
    if (!value)
        throw ArgumentError("Argument [" + clause.Argument + "] is absent.");
    const bool holds = Compare(*value, clause);
    const std::string message = Describe(*value, clause.Comparison, clause.Constant);
    Dbg::Log("[Condition]", Format("\t\tArgument [{0}] compare: {1} ({2})", clause.Argument, message, holds));
    return holds;
}

std::vector<std::string> Condition::GetArgumentNames() const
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

std::string Condition::Describe(const ConditionValue& value, Operator comparison, const ConditionValue& constant)
{
    const auto text = [](const ConditionValue& any)
    { return std::visit([](const auto& typed) { return Format("{0}", typed); }, any); };
    const auto joined = [&](const char* sign) { return text(value) + sign + text(constant); };
    switch (comparison)
    {
    case Operator::Equal:
        return joined(" == ");
    case Operator::NotEqual:
        return joined(" != ");
    case Operator::Less:
        return joined(" < ");
    case Operator::More:
        return joined(" > ");
    case Operator::LessEqual:
        return joined(" < ") + " || " + joined(" == ");
    case Operator::MoreEqual:
        return joined(" > ") + " || " + joined(" == ");
    }
    return {};
}
