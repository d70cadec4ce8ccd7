#pragma once

#include <optional>
#include <string>

// Whether a record of the configuration can be used; the reason begins with the way to the first faulty value.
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

    // Of a record that may be absent.
    template <class T>
    static AdParamValidationResult FromChild(const std::string& context, const std::optional<T>& child)
    {
        return child ? FromChild(context, child->IsValid()) : Valid();
    }

    // The first of them that is not valid.
    static AdParamValidationResult FirstOf(std::initializer_list<AdParamValidationResult> results)
    {
        for (const AdParamValidationResult& result : results)
            if (!result)
                return result;
        return Valid();
    }

    explicit operator bool() const { return IsValid; }
};

// For the checks themselves.
using AdValidity = AdParamValidationResult;
