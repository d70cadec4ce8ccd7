#include "game/consent/ServiceConsentConsumerApplovin.h"

#include "base/log/Dbg.h"
#include "kit/application/Consts.h"
#include "services/ads/MediationSdk.h"

void ServiceConsentConsumerApplovin::SetHasUserConsent(bool value)
{
    Dbg::Log(Consts::AdsTag, Format("SetHasUserConsent({0})", value));
    _sdk.SetHasUserConsent(value);
}

void ServiceConsentConsumerApplovin::SetDoNotSell(bool value)
{
    Dbg::Log(Consts::AdsTag, Format("SetDoNotSell({0})", value));
    _sdk.SetDoNotSell(value);
}

bool ServiceConsentConsumerApplovin::IsUserConsentSet() const
{
    return _sdk.IsUserConsentSet();
}

bool ServiceConsentConsumerApplovin::HasUserConsent() const
{
    return _sdk.HasUserConsent();
}

StatusConsentAccept ServiceConsentConsumerApplovin::GetStatusConsentAccept() const
{
    if (!IsUserConsentSet())
        return StatusConsentAccept::NotSet;
    return HasUserConsent() ? StatusConsentAccept::Accepted : StatusConsentAccept::Rejected;
}
