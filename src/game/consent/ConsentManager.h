#pragma once

#include "base/events/Event.h"
#include "game/consent/policy/ProviderConsentPolicyGoogle.h"
#include "game/consent/policy/ServiceConsentPolicy.h"
#include "game/consent/policy/ServiceConsentPolicyReset.h"

class BuildSettings;
class ProviderConsentPolicyTermsUse;
class ServiceConsentConsumerApplovin;

// Asks the player to agree to data processing, in the way that their country requires.
class ConsentManager : public Object
{
public:
    ConsentManager(
        const BuildSettings& build, IConsentService& service, ProviderConsentPolicyTermsUse& terms,
        IProviderUserGeoLocation& location, const IConfigConsentCooldown& cooldown,
        ServiceConsentConsumerApplovin& mediation, ConsentPlayerSettings& settings, const MyDtTime& time);

    // Called at each start with a connection. If a form has to be shown, the task ends when the player has closed it.
    Task<> Request();
    // Lets the player change the answer.
    Task<> ShowPreferences();
    bool ArePrivacyOptionsRequired() const { return _serviceConsentPolicy.ArePrivacyOptionsRequired(); }
    // Forgets an answer that has become too old, so that the next start asks again.
    void UpdateReset() { _serviceConsentPolicyReset.UpdateConsentReset(); }

    // Error until the first successful request.
    TypeConsentStatus ConsentStatus() const { return _status; }
    bool IsConsentRequired() const
    {
        return _status == TypeConsentStatus::Required || _status == TypeConsentStatus::Obtained;
    }
    // Raised after each request, even if the status is unchanged, but not if the consent information could not be
    // updated.
    Event<> OnConsentStatusChangedEvent;

private:
    Task<> UpdateGeoLocation();
    Task<bool> TryUpdateConsentInformation();
    Task<TypeConsentStatus> RequestConsent();
    Task<TypeConsentStatus> RequestPrivacyOptions();
    void SetStatus(TypeConsentStatus status);

    IProviderUserGeoLocation& _providerUserGeoLocation;
    ServiceConsentConsumerApplovin& _mediation;
    ProviderConsentPolicyGoogle _formProvider;
    ServiceConsentPolicy _serviceConsentPolicy;
    ServiceConsentPolicyReset _serviceConsentPolicyReset;
    TypeConsentStatus _status = TypeConsentStatus::Error;
};
