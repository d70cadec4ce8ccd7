#pragma once

#include "base/events/Callback.h"
#include "game/consent/rating/RateAppDialogRemoteConfig.h"
#include "game/consent/rating/RateAppNativeProvider.h"

class AppAnalytics;
class BuildSettings;
class DialogsManager;
class InternetConnectionInfoService;
class MyDtTime;
class PlayerSettings;
class RemoteValues;

// Asks the player to rate the game; their answer decides when to ask again.
class RateAppController : public Object
{
public:
    RateAppController(
        DialogsManager& dialogs, RateAppDialogRemoteConfig& config, InternetConnectionInfoService& connection,
        IRateAppNativeProvider& nativeProvider, RateAppPlayerSettings& settings, PlayerSettings& player,
        const RemoteValues& values, const BuildSettings& build, const MyDtTime& time, AppAnalytics& analytics);

    // Always false in a build without a store link.
    bool IsDialogAvailable() const;
    // The same for RateAppDialogController, which is used unless the remote value RateUsDialogShownNative is set.
    bool IsOlderDialogAvailable() const;
    // onShowComplete is called when the player is back in the game, even if nothing was shown.
    void ShowDialog(const Callback<>& onShowComplete);

    // Counts and reports that the player was asked.
    void OnShown(const std::string& dialogType);
    void OnRateClick();
    void OnLaterClick() { SetCooldown(RateAppColldownType::Reject); }
    void OnCancelClick() { SetCooldown(RateAppColldownType::Cross); }

private:
    void UpdateConfig();
    bool IsTimeToShow() const;
    bool IsInCoolDownNativeTest() const;
    Task<> ShowNative(Callback<> onComplete);
    Task<NativeRateAppRequestResult> RequestNative();
    void OnNativeShown(const NativeRateAppRequestResult& result);
    void SetCooldown(RateAppColldownType type);
    JsonConfigVersion ConfigVersion() const { return _config.Version().value_or(JsonConfigVersion()); }

    DialogsManager& _dialogs;
    const RateAppDialogRemoteConfig& _config;
    InternetConnectionInfoService& _connection;
    IRateAppNativeProvider& _nativeProvider;
    RateAppPlayerSettings& _settings;
    PlayerSettings& _player;
    const RemoteValues& _values;
    const BuildSettings& _build;
    const MyDtTime& _time;
    AppAnalytics& _analytics;
};
