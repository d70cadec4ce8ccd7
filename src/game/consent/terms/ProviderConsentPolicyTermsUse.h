#pragma once

#include "base/objects/Ref.h"
#include "game/consent/policy/IProviderConsentPolicy.h"

class App;
class BuildSettings;
class ConsentPlayerSettings;
class TermsAndConditionsDialogController;

// In the ForceCountries of the build settings, the player accepts the terms once and is not asked anything else.
class ProviderConsentPolicyTermsUse : public Object, public IProviderConsentPolicy
{
public:
    ProviderConsentPolicyTermsUse(const BuildSettings& build, ConsentPlayerSettings& settings, App& app)
        : _build(build),
          _settings(settings),
          _app(app)
    {
    }

    bool CanProvideConsentFlow(const ModelUserGeoLocation& location) const override;
    Task<ResultConsentPolicy> UpdateConsentInformation() override;
    Task<ResultConsentPolicy> RequestConsent() override;
    // Stays Required after the player has accepted the terms, because the reports rely on that.
    TypeConsentStatus GetConsentStatus() const override;
    bool ArePrivacyOptionsRequired() const override { return false; }
    Task<ResultConsentPolicy> ShowPrivacyOptions() override;
    void ResetUserConsent() override {}

    std::string GetKeyProvider() const { return KeyProviderConsentPolicy::TermsUse; }

private:
    Task<> ShowDialogTermsUse();

    const BuildSettings& _build;
    ConsentPlayerSettings& _settings;
    App& _app;
    Ref<TermsAndConditionsDialogController> _termsAndConditionsDialog;
};
