#include "game/analytics/revenue/AdRevenueLevelsIntervals.h"

#include "base/log/Dbg.h"
#include "base/text/Format.h"
#include "base/text/Numbers.h"
#include "game/analytics/AnalyticsValue.h"
#include "game/analytics/AppAnalytics.h"
#include "kit/player/PlayerSettings.h"
#include "services/device/Device.h"

namespace
{
constexpr const char* RevenueLevelsTag = "[RevenueLevels]";

// Returns nothing if the text is damaged.
std::optional<JsonConfigVersion> ReadStoredVersion(const std::string& text)
{
    try
    {
        return text.empty() ? std::nullopt : std::optional(JsonConfigVersion(text));
    }
    catch (const std::exception&)
    {
        return std::nullopt;
    }
}
}

AdRevenueLevelsIntervals::AdRevenueLevelsIntervals(
    RevenueLevelsIntervalsRemoteConfig& config, RevenuePlayerSettings& settings, const PlayerSettings& player,
    AppAnalytics& analytics, const Device& device)
    : _settings(settings),
      _player(player),
      _analytics(analytics),
      _device(device),
      _levels(settings),
      _version(ReadStoredVersion(settings.RevenueLevelsIntervalsConfigVersion)),
      _intervals(settings.RevenueLevelsIntervalsStoredConfig.Get())
{
    _levels.ResizeFor(_intervals);
    config.SubscribeAndApply(this, &AdRevenueLevelsIntervals::OnConfig);
}

void AdRevenueLevelsIntervals::OnConfig(
    const RevenueIntervals& intervals, const std::optional<JsonConfigVersion>& version)
{
    if (version <= _version)
        return;
    _version = version;
    _intervals = intervals;
    _levels.ResizeFor(intervals);

    _settings.RevenueLevelsIntervalsConfigVersion = version->ToString();
    if (intervals.empty())
        _settings.RevenueLevelsIntervalsStoredConfig.Delete();
    else
        _settings.RevenueLevelsIntervalsStoredConfig = intervals;
}

void AdRevenueLevelsIntervals::AggregateRevenue(double revenue)
{
    const int level = _player.TotalLevelId;
    const std::string locale = _player.LocaleName;
    const double sum = _levels.AddRevenue(locale, level, revenue);
    Dbg::Log(
        RevenueLevelsTag,
        Format("Receive revenue value: {0}, levelId: {1}, locale: {2}, sum: {3}", revenue, level, locale, sum));
}

void AdRevenueLevelsIntervals::TrySendAnalytics(int level)
{
    const std::string locale = _player.LocaleName;
    _levels.Flush(locale, level);
    for (const RevenueIntervalsAnalyticsConfig& interval : _intervals)
    {
        const int64_t beyondStart = int64_t(level) - interval.LevelStart;
        const int span = interval.LevelsInterval;
        if (beyondStart == 0)
            Send(interval, _levels.GetRevenueSum(locale, 0, level), 0, level);
        else if (beyondStart > 0 && span > 0 && beyondStart % span == 0)
            Send(interval, _levels.GetRevenueSum(locale, level - span + 1, level), level - span, level);
    }
}

void AdRevenueLevelsIntervals::Send(
    const RevenueIntervalsAnalyticsConfig& interval, double sum, int rangeStart, int rangeEnd)
{
    for (const RevenueIntervalsEventConfig& event : interval.Analytics)
    {
        if (!(event.TrackOnAndroid && _device.Platform == "android") &&
            !(event.TrackOnIOS && _device.Platform == "ios"))
            continue;
        if (event.TrackPositiveRevenue)
            TrackRevenueLevelsIntervalsEvent(
                event.Destination, event.PositiveRevenueEventName, rangeStart, rangeEnd, sum);
        if (event.TrackNegativeRevenue)
            TrackRevenueLevelsIntervalsEvent(
                event.Destination, event.NegativeRevenueEventName, rangeStart, rangeEnd, 0 - sum);
    }
}

void AdRevenueLevelsIntervals::TrackRevenueLevelsIntervalsEvent(
    const std::string& destination, const std::string& name, int rangeStart, int rangeEnd, double value)
{
    constexpr const char* currency = "USD";
    if (destination == "Appsflyer")
        _analytics.TrackAppsFlyerEvent(name, {{"af_revenue", NumberText(value)}, {"af_currency", currency}});
    else if (destination == "Firebase")
        _analytics.TrackFirebaseEvent(
            name, {{"level_range_start", rangeStart},
                   {"level_range_end", rangeEnd},
                   {"value", value},
                   {"revenue", value},
                   {"currency", currency}});
    else
        return;
    Dbg::Log(RevenueLevelsTag, Format("Track revenue {0} event: {1}, revenue: {2}", destination, name, value));
}
