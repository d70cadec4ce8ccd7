#pragma once

#include "base/collections/OrderedMap.h"

#include <string>
#include <string_view>
#include <variant>
#include <vector>

using ConditionValue = std::variant<int, float, bool, std::string>;
using ConditionArguments = OrderedMap<std::string, ConditionValue>;

// Provides the current values of named arguments.
class IArgumentCollector
{
public:
    virtual ~IArgumentCollector() = default;
    virtual ConditionArguments GetArguments(const std::vector<std::string>& names) const = 0;
};

// A condition from a configuration document, such as [IapTotal] == 0 && [DaySessionNumber] >= 2, that decides whether
// something is offered. All its clauses must hold; text between them is ignored. Throws for an unknown operator or
// constant.
class Condition
{
public:
    // A blank text always holds; any other text without a clause never does.
    explicit Condition(std::string_view text);
    virtual ~Condition() = default;

    // Throws if an argument is missing or its type differs from that of its constant.
    virtual bool IsMatch(const ConditionArguments& arguments) const;
    bool IsMatch(const IArgumentCollector& arguments) const
    {
        return IsMatch(arguments.GetArguments(GetArgumentNames()));
    }
    // Throws like IsMatch, but also examines the clauses after one that does not hold.
    void Check(const ConditionArguments& arguments) const;

    // Each name once.
    std::vector<std::string> GetArgumentNames() const;

private:
    friend class ConditionParser;

    enum class Operator
    {
        Equal,
        NotEqual,
        Less,
        More,
        LessEqual,
        MoreEqual
    };

    struct Clause
    {
        std::string Argument;
        Operator Comparison;
        ConditionValue Constant;
    };

    static bool Holds(const Clause& clause, const ConditionArguments& arguments);
    static bool Compare(const ConditionValue& value, const Clause& clause);
    // For the log: "5 > 3".
    static std::string Describe(const ConditionValue& value, Operator comparison, const ConditionValue& constant);

    std::vector<Clause> _clauses;
    bool _neverHolds = false;
};
