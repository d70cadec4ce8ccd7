#pragma once

#include "base/text/Format.h"

// Milliseconds as a text of seconds.
namespace Bi
{
class IFormatterMs
{
public:
    virtual ~IFormatterMs() = default;
    virtual std::string Format(int64_t milliseconds) const = 0;
};

// Whole seconds.
class FormatterMsBase : public IFormatterMs
{
public:
    std::string Format(int64_t milliseconds) const override { return std::to_string(int(milliseconds / 1000)); }
};

// Seconds with decimals, inserted at {0} into a template.
class FormatterMsRoundSec : public IFormatterMs
{
public:
    explicit FormatterMsRoundSec(std::string textTemplate) : _template(std::move(textTemplate)) {}

    std::string Format(int64_t milliseconds) const override { return ::Format(_template, float(milliseconds) / 1000); }

private:
    std::string _template;
};

// Whole seconds, rounded down to a multiple of a step.
class FormatterMsRoundWithValue : public IFormatterMs
{
public:
    explicit FormatterMsRoundWithValue(int roundValue) : _roundValue(roundValue) {}

    std::string Format(int64_t milliseconds) const override
    {
        return std::to_string(_roundValue == 0 ? 0 : int(milliseconds / 1000 / _roundValue * _roundValue));
    }

private:
    int _roundValue;
};
}
