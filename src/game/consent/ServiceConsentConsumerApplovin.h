#pragma once

#include "base/objects/Object.h"
#include "game/consent/StatusConsentAccept.h"

class IMediationSdk;

// Tells the advertisement mediation whether the player consents, and reads back what it knows about that.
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
