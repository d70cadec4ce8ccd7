#include "game/advertising/rewarded/RewardedVideoPlayer.h"

#include "base/log/Dbg.h"
#include "engine/frame/Clocks.h"
#include "game/advertising/AdsController.h"
#include "game/advertising/AdvertisingRules.h"
#include "game/advertising/reports/AdRewardedAnalyticsContext.h"
#include "game/advertising/rewarded/RewardDecision.h"
#include "game/analytics/AppAnalytics.h"
#include "game/progress/QuestsEvents.h"
#include "kit/dialogs/DialogsManager.h"
#include "services/device/InternetConnectionInfoService.h"

RewardedVideoPlayer::RewardedVideoPlayer(
    AdvertisingRules& rules, AdRewardedAnalyticsContext& context, DialogsManager& dialogs, AppAnalytics& analytics,
    InternetConnectionInfoService& connection, QuestsEvents& quests, const Clocks& clocks)
    : _rules(rules),
      _context(context),
      _dialogs(dialogs),
      _analytics(analytics),
      _connection(connection),
      _quests(quests),
      _clocks(clocks)
{
}

double RewardedVideoPlayer::Now() const
{
    return _clocks.RealTime();
}

bool RewardedVideoPlayer::AcceptClick(AdsController& ads, RewardedPlacements placement, DialogNotificationScreen screen)
{
    _context.Begin(placement);
    _analytics.TrackRewardedVideoClickEvent(placement);
    if (!_connection.IsConnected())
        _analytics.TrackRewardVideoClickNoInternetEvent(placement);
    if (placement != RewardedPlacements::None && ads.Rewarded().CanShow(placement))
        return true;

    _analytics.TrackRewardVideoClickNotAvailableEvent(placement);
    _context.Clear();
    _dialogs.ShowNotification(screen, NotificationDialogType::RewardedVideoNotAvailable);
    return false;
}

Task<> RewardedVideoPlayer::Run(AdsController& ads, RewardedPlacements placement, Listeners listeners)
{
    const double start = Now();
    Guarded("start of a video", listeners.OnStart);

    std::optional<FullscreenResult> result;
    try
    {
        result = co_await ads.Rewarded().Show(placement);
    }
    catch (const TaskCancelled&)
    {
        // Not an error: the advertisements have been shut down.
    }
    catch (...)
    {
        Dbg::LogException(std::current_exception());
    }

    if (IsRewardEarned(result, Now() - start, _rules.Current().IntervalAfterRewardedGiveRewardSec))
        GrantReward(listeners.OnComplete);
    // If there is a result, the report of the finished video still needs the placement, and clears it.
    if (!result)
        _context.Clear();
    Guarded("end of a video", listeners.OnHide);
}

void RewardedVideoPlayer::GrantReward(const Callback<>& onComplete)
{
    Dbg::Log("[AdPlaceholder] OnRewardedComplete");
    Guarded("reward of a video", onComplete);
    _quests.OnRewardVideoShown();
    _rules.LastRewardedShowTime = Now();
}
