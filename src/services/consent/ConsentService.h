#pragma once

#include "base/tasks/Task.h"

#include <optional>
#include <string>

enum class ConsentServiceStatus
{
    Unknown,
    NotRequired,
    Required,
    Obtained
};

enum class PrivacyOptionsStatus
{
    Unknown,
    NotRequired,
    Required
};

struct ConsentFormError
{
    int Code = 0;
    std::string Message;
};

struct ConsentRequestParameters
{
    bool TagForUnderAgeOfConsent = false;
};

// Knows where the law wants consent, asks for it and keeps the answer. Each task ends in a later frame, without an
// error when all went well.
class IConsentService
{
public:
    using Outcome = Task<std::optional<ConsentFormError>>;

    virtual ~IConsentService() = default;

    virtual Outcome UpdateConsentInformation(ConsentRequestParameters parameters) = 0;
    virtual Outcome LoadAndShowConsentFormIfRequired() = 0;
    virtual Outcome ShowPrivacyOptionsForm() = 0;
    virtual ConsentServiceStatus ConsentStatus() const = 0;
    virtual PrivacyOptionsStatus PrivacyOptionsRequirementStatus() const = 0;
    // Forgets the answer, so that the next start asks again.
    virtual void Reset() = 0;
};

// What the mediation of advertisements reads of it.
class IStoredConsent
{
public:
    virtual ~IStoredConsent() = default;

    // Whether the player has agreed; nothing before any answer.
    virtual std::optional<bool> StoredAnswer() const = 0;
};
