#pragma once

#include "game/consent/policy/IProviderConsentPolicy.h"
#include "services/consent/ConsentService.h"

struct ConfigConsentPolicy
{
    bool TagForUnderAgeOfConsent = false;
};

// Leaves everything to the consent service, wherever the player is.
class ProviderConsentPolicyGoogle : public Object, public IProviderConsentPolicy
{
public:
    ProviderConsentPolicyGoogle(std::string key, ConfigConsentPolicy config, IConsentService& service)
        : _keyProvider(std::move(key)),
          _configConsentPolicy(config),
          _service(service)
    {
    }

    bool CanProvideConsentFlow(const ModelUserGeoLocation&) const override { return true; }
    Task<ResultConsentPolicy> UpdateConsentInformation() override;
    Task<ResultConsentPolicy> RequestConsent() override
    {
        return ResultOf(_service.LoadAndShowConsentFormIfRequired());
    }
    TypeConsentStatus GetConsentStatus() const override;
    bool ArePrivacyOptionsRequired() const override;
    Task<ResultConsentPolicy> ShowPrivacyOptions() override { return ResultOf(_service.ShowPrivacyOptionsForm()); }
    void ResetUserConsent() override { _service.Reset(); }

private:
    Task<ResultConsentPolicy> ResultOf(IConsentService::Outcome call);

    const std::string _keyProvider;
    const ConfigConsentPolicy _configConsentPolicy;
    IConsentService& _service;
};
