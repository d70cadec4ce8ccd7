#include "game/consent/terms/ProviderConsentPolicyTermsUse.h"

#include "engine/app/App.h"
#include "engine/frame/Wait.h"
#include "game/consent/ConsentPlayerSettings.h"
#include "game/consent/terms/TermsAndConditionsDialogController.h"
#include "services/device/BuildSettings.h"

#include <algorithm>

bool ProviderConsentPolicyTermsUse::CanProvideConsentFlow(const ModelUserGeoLocation& location) const
{
    return std::ranges::count(_build.ForceCountries, location.CountryCode) > 0;
}

Task<ResultConsentPolicy> ProviderConsentPolicyTermsUse::UpdateConsentInformation()
{
    return Task<ResultConsentPolicy>::From({GetKeyProvider(), GetConsentStatus()});
}

Task<ResultConsentPolicy> ProviderConsentPolicyTermsUse::RequestConsent()
{
    if (!_settings.IsTermsOfUseShowAndConfirm)
    {
        co_await ShowDialogTermsUse();
        co_await Wait::Seconds(0.1);
    }
    _settings.IsTermsOfUseShowAndConfirm = true;
    co_return ResultConsentPolicy{GetKeyProvider(), GetConsentStatus()};
}

TypeConsentStatus ProviderConsentPolicyTermsUse::GetConsentStatus() const
{
    return _settings.IsTermsUseConfirm ? TypeConsentStatus::Obtained : TypeConsentStatus::Required;
}

Task<ResultConsentPolicy> ProviderConsentPolicyTermsUse::ShowPrivacyOptions()
{
    throw InvalidState("the terms of use have no privacy options");
}

// Adds the dialog to the current stage directly, because the splash screen has no DialogsManager.
Task<> ProviderConsentPolicyTermsUse::ShowDialogTermsUse()
{
    Scene& scene = _app.CurrentStage()->Nodes;
    if (!_termsAndConditionsDialog)
        _termsAndConditionsDialog = scene.Create<TermsAndConditionsDialogController>(scene.Root());
    return _termsAndConditionsDialog->ShowDialog();
}
