#pragma once

#include "base/events/Event.h"
#include "game/consent/policy/ProviderConsentPolicyGoogle.h"
#include "game/consent/policy/ServiceConsentPolicy.h"
#include "game/consent/policy/ServiceConsentPolicyReset.h"

class BuildSettings;
class ProviderConsentPolicyTermsUse;
class ServiceConsentConsumerApplovin;

// Asks the player to agree to the processing of data, in the way that the player's country wants.
class ConsentManager : public Object
{
public:
    ConsentManager(
        const BuildSettings& build, IConsentService& service, ProviderConsentPolicyTermsUse& terms,
        IProviderUserGeoLocation& location, const IConfigConsentCooldown& cooldown,
        ServiceConsentConsumerApplovin& mediation, ConsentPlayerSettings& settings, const MyDtTime& time);

    // At a start with a connection. It takes as long as the player looks at a form.
    Task<> Request();
    // Lets the player change the answer.
    Task<> ShowPreferences();
    bool ArePrivacyOptionsRequired() const { return _serviceConsentPolicy.ArePrivacyOptionsRequired(); }
    // Forgets an answer that has grown old; the next start asks again.
    void UpdateReset() { _serviceConsentPolicyReset.UpdateConsentReset(); }

    // Error until a request has come to its end.
    TypeConsentStatus ConsentStatus() const { return _status; }
    bool IsConsentRequired() const
    {
        return _status == TypeConsentStatus::Required || _status == TypeConsentStatus::Obtained;
    }
    // After each request that has come to its end, also when the status is the same.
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
