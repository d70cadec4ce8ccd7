#pragma once

#include "base/events/Event.h"

#include <string>

// Whether an input may be used.
struct ValidationResult
{
    bool IsValid = true;
    // Shown to the player as it is, so it must already be translated.
    std::string ErrorMessage;

    static ValidationResult Valid() { return {}; }
    static ValidationResult Invalid(std::string errorMessage) { return {false, std::move(errorMessage)}; }
};

template <class T>
class IInputValidator
{
public:
    virtual ~IInputValidator() = default;
    virtual ValidationResult Validate(const T& input) const = 0;
};

// A control of a form. It reports only values that were accepted.
template <class T>
class IValueSource
{
public:
    virtual ~IValueSource() = default;

    Event<T> OnValueChanged;

    // The result for the last input.
    virtual ValidationResult GetValidationResult() const { return ValidationResult::Valid(); }
};
