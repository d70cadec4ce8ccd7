#include "game/consent/rating/RateAppController.h"

#include "base/log/Dbg.h"
#include "game/analytics/AppAnalytics.h"
#include "game/consent/rating/RateAppDialogController.h"
#include "game/consent/rating/RateAppDialogControllerV2.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/PlayerSettings.h"
#include "kit/time/MyDtTime.h"
#include "services/device/BuildSettings.h"
#include "services/device/InternetConnectionInfoService.h"

namespace
{
constexpr std::string_view RateAppTag = "[RateApp]";
constexpr int NeverAskAgain = 0;
constexpr int AskAtOnce = -1;

// An unreadable version counts as older than any document.
JsonConfigVersion ReadRatingVersion(const std::string& text)
{
    try
    {
        return JsonConfigVersion(text);
    }
    catch (const std::exception&)
    {
        return {};
    }
}
}

RateAppController::RateAppController(
    DialogsManager& dialogs, RateAppDialogRemoteConfig& config, InternetConnectionInfoService& connection,
    IRateAppNativeProvider& nativeProvider, RateAppPlayerSettings& settings, PlayerSettings& player,
    const RemoteValues& values, const BuildSettings& build, const MyDtTime& time, AppAnalytics& analytics)
    : _dialogs(dialogs),
      _config(config),
      _connection(connection),
      _nativeProvider(nativeProvider),
      _settings(settings),
      _player(player),
      _values(values),
      _build(build),
      _time(time),
      _analytics(analytics)
{
    config.SubscribeAndApply(this, &RateAppController::UpdateConfig);
}

// A newer document also decides how long the last answer counts.
void RateAppController::UpdateConfig()
{
    if (ReadRatingVersion(_settings.RateAppConfigVersion) >= ConfigVersion())
        return;
    if (const int* days = _config.GetConfigData().Cooldowns.Find(_settings.RateAppCooldownType))
        _settings.RateAppCooldownDays = *days;
    _settings.RateAppConfigVersion = ConfigVersion().ToString();
}

bool RateAppController::IsDialogAvailable() const
{
    return !_build.StoreLink.empty() && _connection.IsConnected() &&
           _player.TotalLevelId >= _config.GetConfigData().UnlockedShow && IsTimeToShow();
}

bool RateAppController::IsOlderDialogAvailable() const
{
    return !_build.StoreLink.empty() &&
           RateAppDialogController::IsDialogAvailable(_player.TotalLevelId, _settings, _values, _time);
}

bool RateAppController::IsTimeToShow() const
{
    const int days = _settings.RateAppCooldownDays;
    return days != NeverAskAgain &&
           _time.Since(_settings.LastRateShowTime).TotalDays() >= (days == AskAtOnce ? 0 : days);
}

bool RateAppController::IsInCoolDownNativeTest() const
{
    return _time.Since(_settings.LastNativeTestShowTime) <=
           TimeSpan::FromMinutes(_config.GetConfigData().NativeCooldown);
}

void RateAppController::ShowDialog(const Callback<>& onShowComplete)
{
    if (!_config.GetConfigData().OnlyNative)
        _dialogs.ShowDialogWithStayBanner<RateAppDialogControllerV2>().OnClosed.Add(onShowComplete);
    else if (IsInCoolDownNativeTest())
        onShowComplete();
    else
        ShowNative(onShowComplete);
}

void RateAppController::OnShown(const std::string& dialogType)
{
    _settings.RateAppOpenCount += 1;
    _analytics.TrackShownRateUsDialogShownEvent(dialogType, _settings.RateAppOpenCount, _player.TotalLevelId);
}

void RateAppController::OnRateClick()
{
    ShowNative({});
    SetCooldown(RateAppColldownType::Agree);
}

// A store that fails must not stop the dialogs that wait behind it.
Task<> RateAppController::ShowNative(Callback<> onComplete)
{
    try
    {
        OnNativeShown(co_await RequestNative());
    }
    catch (...)
    {
        Dbg::LogException(std::current_exception());
    }
    onComplete();
}

Task<NativeRateAppRequestResult> RateAppController::RequestNative()
{
    const NativeRateAppRequestResult result = co_await _nativeProvider.Request();
    Dbg::Log(RateAppTag, Format("IsSuccess: {0}", result.IsSuccess), result.IsSuccess ? "" : "Error: " + result.Error);
    co_return result;
}

void RateAppController::OnNativeShown(const NativeRateAppRequestResult& result)
{
    if (result.IsSuccess && _config.GetConfigData().OnlyNative)
    {
        OnShown("native");
        _settings.LastNativeTestShowTime = _time.Now();
    }
    _analytics.TrackNewRateUsNativeStatusEvent(result.IsSuccess, _player.TotalLevelId, result.Error);
}

// What a document of the cloud leaves out is taken from the one that came with the game.
void RateAppController::SetCooldown(RateAppColldownType type)
{
    const int* days = _config.GetConfigData().Cooldowns.Find(type);
    _settings.LastRateShowTime = _time.Now();
    _settings.RateAppCooldownType = type;
    _settings.RateAppCooldownDays = days ? *days : _config.GetDefaultData().Cooldowns.At(type);
    _settings.RateAppConfigVersion = ConfigVersion().ToString();
}
