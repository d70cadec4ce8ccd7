#include "game/analytics/AppAnalytics.h"

#include "base/container/Container.h"
#include "base/text/Format.h"
#include "game/analytics/aggregators/AnalyticsCall.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/rewards/balance/ResourceBalanceAnalyticData.h"
#include "kit/goods/ItemType.h"

void AppAnalytics::TrackCoinResourceSource(int count, const std::string& itemType, const std::string& itemId)
{
    if (count != 0)
        Send(AnalyticsCall::ResourceSource("coin", count, itemType, itemId));
}

void AppAnalytics::TrackCoinResourceSink(int count, const std::string& itemType, const std::string& itemId)
{
    if (count != 0)
        Send(AnalyticsCall::ResourceSink("coin", count, itemType, itemId));
}

void AppAnalytics::TrackCoinsChangeEvent(int delta, int count, const Json& parameters)
{
    Guard(
        [&]
        {
            TrackEvent("coins_change", {{"delta", delta}, {"source", parameters.At("source").AsText()}});
            TrackUserCoinsCountProperty(count);
            BiAnalyticsHelper* bi = FindBiHelper();
            if (bi && delta < 1)
                bi->SendCoinsOutcomeEvent(-delta, parameters);
            else if (bi)
                bi->SendCoinsIncomeEvent(delta, parameters);
        });
}

void AppAnalytics::TrackItemsChangeEvent(ItemType itemType, int delta, const Json& parameters)
{
    Guard(
        [&]
        {
            TrackEvent(
                Format("items_change_{0}", itemType), {{"delta", delta}, {"source", parameters.At("source").AsText()}});
            BiAnalyticsHelper* bi = FindBiHelper();
            if (bi && delta < 1)
                bi->SendItemsOutcomeEvent(itemType, -delta, parameters);
            else if (bi)
                bi->SendItemsIncomeEvent(itemType, delta, parameters);
        });
}

void AppAnalytics::TrackCoinsCountPerDayEvent(int day, int count)
{
    TrackEvent("coins_count_per_day", {{"day", day}, {"count", count}});
}

void AppAnalytics::TrackLevelsCountPerDayEvent(int day, int level)
{
    TrackEvent("levels_count_per_day", {{"day", day}, {"level", level}});
}

void AppAnalytics::TrackResourceBalanceUpdateData(const ResourceBalanceAnalyticUpdateData& data)
{
    Guard(
        [&]
        {
            const AnalyticsMap balance{
                {"current_balance", data.CurrentBalance},
                {"segment_mid_balance", data.SegmentMidBalance},
                {"balance_difference", data.BalanceDifference}};
            TrackEvent(
                "rbs_state_checked", {{"segment", EnumName(data.SkillSegmentType)},
                                      {"balance", balance},
                                      {"target_coefficient", data.BalanceDeviation},
                                      {"level", Level()},
                                      {"locale", Locale()}});
        });
}

void AppAnalytics::TrackResourceBalanceRewardApplied(const ResourceBalanceAnalyticRewardAppliedData& data)
{
    Guard(
        [&]
        {
            const AnalyticsMap balance{
                {"balance_before", data.BalanceBefore},
                {"balance_after_min", data.BalanceAfterMin},
                {"balance_after_max", data.BalanceAfterMax}};
            const AnalyticsMap expected{
                {"default_expected_value", data.DefaultExpectedValue},
                {"delta_expected_value", data.DeltaExpectedValue}};
            TrackEvent(
                "rbs_reward_applied", {{"segment", EnumName(data.SkillSegmentType)},
                                       {"mechanic_id", EnumName(data.MechanicType)},
                                       {"balance", balance},
                                       {"final_expected_value", expected},
                                       {"target_coefficient", data.BalanceDeviation},
                                       {"level", Level()},
                                       {"locale", Locale()}});
        });
}

void AppAnalytics::TrackResourceBalanceDisable(const ResourceBalanceDisableData& data)
{
    Guard(
        [&]
        {
            TrackEvent(
                "rbs_disabled",
                {{"segment", EnumName(data.SkillSegmentType)}, {"level", Level()}, {"locale", Locale()}});
        });
}
