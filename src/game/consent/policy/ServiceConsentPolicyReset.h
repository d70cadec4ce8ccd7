#pragma once

#include "base/objects/Object.h"

class ConsentPlayerSettings;
class MyDtTime;
class RemoteValues;
class ServiceConsentPolicy;

class IConfigConsentCooldown
{
public:
    virtual ~IConfigConsentCooldown() = default;

    // The number of days after which the player is asked again; below 1 means never.
    virtual int CooldawnDays() const = 0;
};

class RemoteConfigConsentCooldown : public Object, public IConfigConsentCooldown
{
public:
    explicit RemoteConfigConsentCooldown(const RemoteValues& values) : _values(values) {}

    int CooldawnDays() const override;

private:
    const RemoteValues& _values;
};

// A fixed number of days.
class ConfigConsentCooldown : public IConfigConsentCooldown
{
public:
    explicit ConfigConsentCooldown(int days) : _cooldawnDays(days) {}

    int CooldawnDays() const override { return _cooldawnDays; }

private:
    int _cooldawnDays;
};

// Makes the player's answer expire: a timer starts when the answer is first noticed; when it ends, the game forgets it.
class ServiceConsentPolicyReset
{
public:
    ServiceConsentPolicyReset(
        ServiceConsentPolicy& policy, const IConfigConsentCooldown& cooldown, ConsentPlayerSettings& settings,
        const MyDtTime& time)
        : _policy(policy),
          _cooldown(cooldown),
          _settings(settings),
          _time(time)
    {
    }

    void UpdateConsentReset();

private:
    bool CooldownAvailable() const;
    // False when it was running already.
    bool TryRestartTimer();
    void CheckCooldownFinished();
    bool IsFinishedCooldownReject() const;
    void StopTimerIfSet();

    ServiceConsentPolicy& _policy;
    const IConfigConsentCooldown& _cooldown;
    ConsentPlayerSettings& _settings;
    const MyDtTime& _time;
};
