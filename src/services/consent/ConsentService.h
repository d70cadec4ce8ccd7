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

// Knows where the law requires consent, asks for it and saves the answer. Each task ends in a later frame, and returns
// an error if something went wrong.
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

// The part of the consent service that the mediation of advertisements reads.
class IStoredConsent
{
public:
    virtual ~IStoredConsent() = default;

    // Whether the player has agreed. Empty until they have answered.
    virtual std::optional<bool> StoredAnswer() const = 0;
};
