#pragma once

#include <optional>
#include <string>

// Whether a record of the configuration can be used. The reason begins with the path to the first faulty value.
struct AdParamValidationResult
{
    bool IsValid = true;
    std::string Reason;

    static AdParamValidationResult Valid() { return {}; }
    static AdParamValidationResult Invalid(std::string reason) { return {false, std::move(reason)}; }

    static AdParamValidationResult FromChild(const std::string& context, const AdParamValidationResult& child)
    {
        return child.IsValid ? Valid() : Invalid(context + ": " + child.Reason);
    }

    // A missing record counts as valid.
    template <class T>
    static AdParamValidationResult FromChild(const std::string& context, const std::optional<T>& child)
    {
        return child ? FromChild(context, child->IsValid()) : Valid();
    }

    // Returns the first invalid result, or a valid one if there is none.
    static AdParamValidationResult FirstOf(std::initializer_list<AdParamValidationResult> results)
    {
        for (const AdParamValidationResult& result : results)
            if (!result)
                return result;
        return Valid();
    }

    explicit operator bool() const { return IsValid; }
};

// A short name for the code that checks.
using AdValidity = AdParamValidationResult;
