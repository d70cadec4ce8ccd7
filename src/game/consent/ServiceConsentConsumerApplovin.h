#pragma once

#include "base/objects/Object.h"
#include "game/consent/StatusConsentAccept.h"

class IMediationSdk;

// What the mediation of advertisements holds of the player's consent.
class ServiceConsentConsumerApplovin : public Object
{
public:
    explicit ServiceConsentConsumerApplovin(IMediationSdk& sdk) : _sdk(sdk) {}

    void SetHasUserConsent(bool value);
    void SetDoNotSell(bool value);
    bool IsUserConsentSet() const;
    bool HasUserConsent() const;
    StatusConsentAccept GetStatusConsentAccept() const;

private:
    IMediationSdk& _sdk;
};
