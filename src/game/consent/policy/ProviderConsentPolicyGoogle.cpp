#include "game/consent/policy/ProviderConsentPolicyGoogle.h"

Task<ResultConsentPolicy> ProviderConsentPolicyGoogle::UpdateConsentInformation()
{
    return ResultOf(_service.UpdateConsentInformation({_configConsentPolicy.TagForUnderAgeOfConsent}));
}

TypeConsentStatus ProviderConsentPolicyGoogle::GetConsentStatus() const
{
    switch (_service.ConsentStatus())
    {
    case ConsentServiceStatus::Unknown:
        return TypeConsentStatus::Unknown;
    case ConsentServiceStatus::NotRequired:
        return TypeConsentStatus::NotRequired;
    case ConsentServiceStatus::Required:
        return TypeConsentStatus::Required;
    case ConsentServiceStatus::Obtained:
        return TypeConsentStatus::Obtained;
    }
    return TypeConsentStatus::Error;
}

bool ProviderConsentPolicyGoogle::ArePrivacyOptionsRequired() const
{
    return _service.PrivacyOptionsRequirementStatus() == PrivacyOptionsStatus::Required;
}

Task<ResultConsentPolicy> ProviderConsentPolicyGoogle::ResultOf(IConsentService::Outcome call)
{
    const std::optional<ConsentFormError> error = co_await call;
    if (error)
        co_return ResultConsentPolicy{_keyProvider, TypeConsentStatus::Error, error->Code, error->Message};
    co_return ResultConsentPolicy{_keyProvider, GetConsentStatus()};
}
