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

// Asks the player to rate the game, and remembers by the answer when to ask again.
class RateAppController : public Object
{
public:
    RateAppController(
        DialogsManager& dialogs, RateAppDialogRemoteConfig& config, InternetConnectionInfoService& connection,
        IRateAppNativeProvider& nativeProvider, RateAppPlayerSettings& settings, PlayerSettings& player,
        const RemoteValues& values, const BuildSettings& build, const MyDtTime& time, AppAnalytics& analytics);

    // Never in a build that has no store.
    bool IsDialogAvailable() const;
    // The same for RateAppDialogController, which is asked instead where the store has no question of its own.
    bool IsOlderDialogAvailable() const;
    // The callback comes when the player is back in the game, also when nothing was shown.
    void ShowDialog(const Callback<>& onShowComplete);

    // Counts and reports a question that the player sees.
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
