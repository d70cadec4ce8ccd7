#include "game/consent/ConsentManager.h"

#include "base/log/Dbg.h"
#include "game/consent/ProviderUserGeoLocation.h"
#include "game/consent/ServiceConsentConsumerApplovin.h"
#include "game/consent/terms/ProviderConsentPolicyTermsUse.h"
#include "kit/application/Consts.h"
#include "services/device/BuildSettings.h"

ConsentManager::ConsentManager(
    const BuildSettings& build, IConsentService& service, ProviderConsentPolicyTermsUse& terms,
    IProviderUserGeoLocation& location, const IConfigConsentCooldown& cooldown,
    ServiceConsentConsumerApplovin& mediation, ConsentPlayerSettings& settings, const MyDtTime& time)
    : _providerUserGeoLocation(location),
      _mediation(mediation),
      _formProvider(KeyProviderConsentPolicy::Google, {build.TagForUnderAgeOfConsent}, service),
      // The first provider for the player's country is used. The form is for every country, so the terms come first.
      _serviceConsentPolicy(location, {&terms, &_formProvider}),
      _serviceConsentPolicyReset(_serviceConsentPolicy, cooldown, settings, time)
{
}

Task<> ConsentManager::Request()
{
    co_await UpdateGeoLocation();
    if (co_await TryUpdateConsentInformation())
        SetStatus(co_await RequestConsent());
    else
        Dbg::Log(Consts::GDPRTag, "Consent status update failed");
}

Task<> ConsentManager::ShowPreferences()
{
    if (co_await TryUpdateConsentInformation())
        SetStatus(co_await RequestPrivacyOptions());
}

Task<> ConsentManager::UpdateGeoLocation()
{
    try
    {
        co_await _providerUserGeoLocation.LoadUserLocationRemote();
    }
    catch (const TaskCancelled&)
    {
        throw;
    }
    catch (...)
    {
        Dbg::LogException(std::current_exception());
    }
}

// Until the player has answered, the mediation is told that they consent. Their own answer later overrides this.
Task<bool> ConsentManager::TryUpdateConsentInformation()
{
    const TypeConsentStatus status = (co_await _serviceConsentPolicy.UpdateConsentInformation()).ConsentStatus;
    if (status == TypeConsentStatus::Error)
        co_return false;
    if (status != TypeConsentStatus::Obtained)
    {
        _mediation.SetHasUserConsent(true);
        _mediation.SetDoNotSell(false);
    }
    co_return true;
}

Task<TypeConsentStatus> ConsentManager::RequestConsent()
{
    co_return (co_await _serviceConsentPolicy.RequestConsent()).ConsentStatus;
}

Task<TypeConsentStatus> ConsentManager::RequestPrivacyOptions()
{
    if (!ArePrivacyOptionsRequired())
        co_return _serviceConsentPolicy.GetConsentStatus();
    co_return (co_await _serviceConsentPolicy.ShowPrivacyOptions()).ConsentStatus;
}

void ConsentManager::SetStatus(TypeConsentStatus status)
{
    _status = status;
    Dbg::Log(Consts::GDPRTag, Format("Consent status is {0}", status));
    OnConsentStatusChangedEvent();
}
