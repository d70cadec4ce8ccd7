#pragma once

#include "base/tasks/Task.h"
#include "game/consent/TypeConsentStatus.h"

#include <string>

struct ModelUserGeoLocation;

namespace KeyProviderConsentPolicy
{
constexpr const char* Google = "Google";
constexpr const char* TermsUse = "TermsUse";
}

struct ResultConsentPolicy
{
    // Empty when no provider serves the player's country.
    std::string KeyProvider;
    TypeConsentStatus ConsentStatus = TypeConsentStatus::Unknown;
    int ErrorCode = 0;
    std::string ErrorMessage;
};

// One way to ask for consent.
class IProviderConsentPolicy
{
public:
    virtual ~IProviderConsentPolicy() = default;

    virtual bool CanProvideConsentFlow(const ModelUserGeoLocation& location) const = 0;
    virtual Task<ResultConsentPolicy> UpdateConsentInformation() = 0;
    // Asks the player for consent if that is still necessary.
    virtual Task<ResultConsentPolicy> RequestConsent() = 0;
    virtual TypeConsentStatus GetConsentStatus() const = 0;
    // Whether the settings must let the player change the answer.
    virtual bool ArePrivacyOptionsRequired() const = 0;
    virtual Task<ResultConsentPolicy> ShowPrivacyOptions() = 0;
    virtual void ResetUserConsent() = 0;
};
