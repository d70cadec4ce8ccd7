#pragma once

#include "base/text/Letters.h"
#include "kit/widgets/forms/ValidationResult.h"

// Limits the length, in UTF-16 units. Its message is only in English, so the team form limits the fields themselves
// instead.
class TeamTextLengthValidator : public IInputValidator<std::string>
{
public:
    TeamTextLengthValidator(size_t minLength, size_t maxLength) : _minLength(minLength), _maxLength(maxLength) {}

    ValidationResult Validate(const std::string& input) const override
    {
        const size_t length = CountUtf16Units(input);
        return length >= _minLength && length <= _maxLength ? ValidationResult::Valid()
                                                            : ValidationResult::Invalid("Wrong chars number");
    }

private:
    size_t _minLength;
    size_t _maxLength;
};
using TeamNameValidator = TeamTextLengthValidator;
using TeamDescriptionValidator = TeamTextLengthValidator;

class TeamMinLevelValidator : public IInputValidator<int>
{
public:
    TeamMinLevelValidator(int minValue, int maxValue) : _minValue(minValue), _maxValue(maxValue) {}

    ValidationResult Validate(const int& input) const override
    {
        return input >= _minValue && input <= _maxValue ? ValidationResult::Valid()
                                                        : ValidationResult::Invalid("Wrong level number");
    }

private:
    int _minValue;
    int _maxValue;
};

// Accepts every text.
class ChatMessageValidator : public IInputValidator<std::string>
{
public:
    ValidationResult Validate(const std::string&) const override { return ValidationResult::Valid(); }
};
