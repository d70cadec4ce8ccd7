#include "game/analytics/AnalyticsPlayerSettings.h"

#include "game/analytics/AnalyticConsts.h"
#include "kit/goods/RewardEventType.h"

namespace
{
std::optional<int> CountToMilestone(Saved<int>& count, Saved<int>& last, std::span<const int> thresholds)
{
    count += 1;
    const int milestone = AnalyticConsts::DeterminateEventsCount(count, last, thresholds);
    if (milestone == -1)
        return std::nullopt;
    last = milestone;
    return milestone;
}
}

std::optional<int> AnalyticsPlayerSettings::CountSession()
{
    return CountToMilestone(SessionsCount, LastSessionsCount, AnalyticConsts::SessionsCounts);
}

std::optional<int> AnalyticsPlayerSettings::CountBanner()
{
    return CountToMilestone(BannerShownCount, LastBannerShownCount, AnalyticConsts::BannerShownCounts);
}

std::optional<int> AnalyticsPlayerSettings::CountInterstitial()
{
    return CountToMilestone(
        InterstitialShownCount, LastInterstitialShownCount, AnalyticConsts::InterstitialShownCounts);
}

std::optional<int> AnalyticsPlayerSettings::CountRewardedVideo()
{
    return CountToMilestone(
        RewardedVideoFinishedCount, LastRewardedVideoFinishedCount, AnalyticConsts::RewardedVideoFinishedShownCounts);
}

Saved<int> AnalyticsPlayerSettings::MechanicEventActivateCount(RewardEventType type)
{
    return {this, "_CalendarRewardMechanicEventActivateCount_" + EnumName(type)};
}

std::string AnalyticsPlayerSettings::FirebaseCMToken() const
{
    return SequreDecode(_firebaseCMToken.Get());
}

void AnalyticsPlayerSettings::SetFirebaseCMToken(const std::string& token)
{
    _firebaseCMToken = SequreEncode(token);
}

AnalyticsSettingsSnapshot AnalyticsPlayerSettings::GetSnapshot() const
{
    return {SessionsCount, BannerShownCount, InterstitialShownCount, RewardedVideoFinishedCount};
}

void AnalyticsPlayerSettings::SetSnapshot(const AnalyticsSettingsSnapshot& snapshot)
{
    SessionsCount = snapshot.SessionsCount;
    BannerShownCount = snapshot.BannerShownCount;
    InterstitialShownCount = snapshot.InterstitialShownCount;
    RewardedVideoFinishedCount = snapshot.RewardedVideoFinishedCount;
}

std::string AnalyticsPlayerSettings::StoreState() const
{
    return WriteRecord(GetSnapshot());
}

void AnalyticsPlayerSettings::RestoreState(const std::string& text)
{
    if (!text.empty())
        SetSnapshot(ReadRecord<AnalyticsSettingsSnapshot>(text));
}
