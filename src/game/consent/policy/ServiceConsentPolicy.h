#pragma once

#include "game/consent/policy/IProviderConsentPolicy.h"

#include <vector>

class IProviderUserGeoLocation;

// Hands each call to the first provider that serves where the player is now. Without one the status is Unknown.
class ServiceConsentPolicy
{
public:
    ServiceConsentPolicy(const IProviderUserGeoLocation& location, std::vector<IProviderConsentPolicy*> providers)
        : _providerUserGeoLocation(location),
          _providersConsent(std::move(providers))
    {
    }

    Task<ResultConsentPolicy> UpdateConsentInformation();
    Task<ResultConsentPolicy> RequestConsent();
    bool ArePrivacyOptionsRequired() const;
    Task<ResultConsentPolicy> ShowPrivacyOptions();
    TypeConsentStatus GetConsentStatus() const;
    // Resets all providers, not only the one that serves the player's location.
    void ResetUserConsent();

private:
    IProviderConsentPolicy* TryGetProvider() const;
    IProviderConsentPolicy* FindProvider(const ModelUserGeoLocation& location) const;

    const IProviderUserGeoLocation& _providerUserGeoLocation;
    const std::vector<IProviderConsentPolicy*> _providersConsent;
};
