#include "game/consent/policy/ServiceConsentPolicy.h"

#include "game/consent/ProviderUserGeoLocation.h"

Task<ResultConsentPolicy> ServiceConsentPolicy::UpdateConsentInformation()
{
    IProviderConsentPolicy* provider = TryGetProvider();
    return provider ? provider->UpdateConsentInformation() : Task<ResultConsentPolicy>::From();
}

Task<ResultConsentPolicy> ServiceConsentPolicy::RequestConsent()
{
    IProviderConsentPolicy* provider = TryGetProvider();
    return provider ? provider->RequestConsent() : Task<ResultConsentPolicy>::From();
}

bool ServiceConsentPolicy::ArePrivacyOptionsRequired() const
{
    const IProviderConsentPolicy* provider = TryGetProvider();
    return provider && provider->ArePrivacyOptionsRequired();
}

Task<ResultConsentPolicy> ServiceConsentPolicy::ShowPrivacyOptions()
{
    IProviderConsentPolicy* provider = TryGetProvider();
    return provider ? provider->ShowPrivacyOptions() : Task<ResultConsentPolicy>::From();
}

TypeConsentStatus ServiceConsentPolicy::GetConsentStatus() const
{
    const IProviderConsentPolicy* provider = TryGetProvider();
    return provider ? provider->GetConsentStatus() : TypeConsentStatus::Unknown;
}

void ServiceConsentPolicy::ResetUserConsent()
{
    for (IProviderConsentPolicy* provider : _providersConsent)
        provider->ResetUserConsent();
}

IProviderConsentPolicy* ServiceConsentPolicy::TryGetProvider() const
{
    const ModelUserGeoLocation& location = _providerUserGeoLocation.UserGeoLocation();
    return location.IsEmpty() ? nullptr : FindProvider(location);
}

IProviderConsentPolicy* ServiceConsentPolicy::FindProvider(const ModelUserGeoLocation& location) const
{
    for (IProviderConsentPolicy* provider : _providersConsent)
        if (provider->CanProvideConsentFlow(location))
            return provider;
    return nullptr;
}
