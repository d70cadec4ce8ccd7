#pragma once

#include "base/collections/OrderedMap.h"

#include <string>
#include <string_view>
#include <variant>
#include <vector>

using ConditionValue = std::variant<int, float, bool, std::string>;
using ConditionArguments = OrderedMap<std::string, ConditionValue>;

// Whoever knows the present values of named arguments.
class IArgumentCollector
{
public:
    virtual ~IArgumentCollector() = default;
    virtual ConditionArguments GetArguments(const std::vector<std::string>& names) const = 0;
};

// A text from outside that decides whether something is offered: [IapTotal] == 0 && [DaySessionNumber] >= 2.
// All its clauses must hold. Text between clauses is skipped; a wrong operator or constant is an error.
class Condition
{
public:
    // A blank text always holds, one without any clause never.
    explicit Condition(std::string_view text);
    virtual ~Condition() = default;

    // A missing argument and one of another kind than its constant are errors.
    virtual bool IsMatch(const ConditionArguments& arguments) const;
    bool IsMatch(const IArgumentCollector& arguments) const
    {
        return IsMatch(arguments.GetArguments(GetArgumentNames()));
    }
    // Makes the same errors, also behind a clause that does not hold.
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
