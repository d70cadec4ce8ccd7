#pragma once

#include "base/objects/Object.h"
#include "game/profile/settings/ISettingsFeature.h"

#include <string>

class AccountPlayerSettings;
class BuildSettings;
class DataEncrypt;
class Device;
class IOpener;
class LocalizationUtils;
class MyDtTime;
class PlayerSettings;
class SyncController;
class UserDeviceAnalytics;

// Begins a mail to the support team with the facts that they need.
class FeedbackHelper : public Object
{
public:
    FeedbackHelper(
        IOpener& opener, const BuildSettings& settings, const DataEncrypt& cipher, const Device& device,
        const PlayerSettings& player, const AccountPlayerSettings& account, const LocalizationUtils& texts,
        const MyDtTime& time, const UserDeviceAnalytics& deviceAnalytics, const SyncController& sync)
        : _opener(opener),
          _settings(settings),
          _cipher(cipher),
          _device(device),
          _player(player),
          _account(account),
          _texts(texts),
          _time(time),
          _deviceAnalytics(deviceAnalytics),
          _sync(sync)
    {
    }

    // False for builds without a support team.
    bool HasAddress() const;
    void SendMail();
    // The ids of device and account, encrypted for the support team's tool.
    std::string GetDeviceUIDS() const;

private:
    std::string ComposeBody() const;

    IOpener& _opener;
    const BuildSettings& _settings;
    const DataEncrypt& _cipher;
    const Device& _device;
    const PlayerSettings& _player;
    const AccountPlayerSettings& _account;
    const LocalizationUtils& _texts;
    const MyDtTime& _time;
    const UserDeviceAnalytics& _deviceAnalytics;
    const SyncController& _sync;
};

// "Write to us" in the settings.
class MailSettingsRow : public Object, public ISettingsFeature
{
public:
    explicit MailSettingsRow(FeedbackHelper& feedback) : _feedback(feedback) {}

    SettingsFeatureType Type() const override { return SettingsFeatureType::Mail; }
    bool IsAvailable() const override { return _feedback.HasAddress(); }
    void Open() override { _feedback.SendMail(); }

private:
    FeedbackHelper& _feedback;
};
