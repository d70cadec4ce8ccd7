#pragma once

#include "game/consent/StatusConsentAccept.h"
#include "services/ads/MediationSdk.h"

// What the mediation of advertisements holds of the player's consent.
class ServiceConsentConsumerApplovin : public Object
{
public:
    explicit ServiceConsentConsumerApplovin(IMediationSdk& sdk) : _sdk(sdk) {}

    StatusConsentAccept GetStatusConsentAccept() const
    {
        if (!_sdk.IsUserConsentSet())
            return StatusConsentAccept::NotSet;
        return _sdk.HasUserConsent() ? StatusConsentAccept::Accepted : StatusConsentAccept::Rejected;
    }

private:
    IMediationSdk& _sdk;
};
