#include "game/consent/policy/ServiceConsentPolicyReset.h"

#include "base/log/Dbg.h"
#include "game/consent/ConsentPlayerSettings.h"
#include "game/consent/policy/ServiceConsentPolicy.h"
#include "kit/config/RemoteValues.h"
#include "kit/time/MyDtTime.h"

int RemoteConfigConsentCooldown::CooldawnDays() const
{
    return _values.UMPConsentCooldownDays();
}

void ServiceConsentPolicyReset::UpdateConsentReset()
{
    if (!CooldownAvailable())
        StopTimerIfSet();
    else if (!TryRestartTimer())
        CheckCooldownFinished();
}

bool ServiceConsentPolicyReset::CooldownAvailable() const
{
    return _cooldown.CooldawnDays() >= 1 && _policy.GetConsentStatus() == TypeConsentStatus::Obtained;
}

bool ServiceConsentPolicyReset::TryRestartTimer()
{
    if (_settings.IsTimerRejectSet())
        return false;
    Dbg::Log(Format("[ConsentTimer] SetTimerRejectStarted({0})", _time.Now()));
    _settings.TimeConsentReject = _time.Now();
    return true;
}

void ServiceConsentPolicyReset::CheckCooldownFinished()
{
    if (!IsFinishedCooldownReject())
        return;
    StopTimerIfSet();
    _policy.ResetUserConsent();
}

bool ServiceConsentPolicyReset::IsFinishedCooldownReject() const
{
    return _settings.IsTimerRejectSet() &&
           _time.Since(_settings.TimeConsentReject).TotalDays() >= _cooldown.CooldawnDays();
}

void ServiceConsentPolicyReset::StopTimerIfSet()
{
    if (!_settings.IsTimerRejectSet())
        return;
    Dbg::Log("[ConsentTimer] StopTimerReject()");
    _settings.StopTimerReject();
}
