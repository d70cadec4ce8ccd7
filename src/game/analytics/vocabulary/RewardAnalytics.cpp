#include "game/analytics/AppAnalytics.h"

#include "game/analytics/AnalyticsValue.h"
#include "game/rewards/road/RoadRewardType.h"
#include "game/rewards/roulette/SpinType.h"
#include "kit/goods/ContainerItemType.h"

namespace
{
const char* SpinName(SpinType type)
{
    static const std::map<SpinType, const char*> names{
        {SpinType::Free, "free_spin"},           {SpinType::Coins, "coin_spin"},
        {SpinType::Rewarded, "rewarded_spin"},   {SpinType::Storable, "storable_spin"},
        {SpinType::Collected, "collected_spin"}, {SpinType::Purchased, "purchased_spin"}};
    return names.at(type);
}
}

void AppAnalytics::TrackRewardRoadGetRewardEvent(int step, RoadRewardType type, ContainerItemType itemType, int count)
{
    const AnalyticsMap reward{{EnumName(type), AnalyticsMap{{EnumName(itemType), count}}}};
    TrackEvent("get_reward_rewardRoad", {{std::to_string(step), AnalyticsMap{{"receive_type", reward}}}});
}

void AppAnalytics::TrackClickRouletteSpin(SpinType type)
{
    Guard([&] { TrackEvent("click_roulette_spin", "type", SpinName(type)); });
}

void AppAnalytics::TrackGetRouletteReward(ContainerItemType itemType, int count)
{
    TrackEvent("get_roulette_reward", {{EnumName(itemType), AnalyticsMap{{"num", count}}}});
}

void AppAnalytics::TrackMoneyBoxDialogOpenEvent(const std::string& source, int coins)
{
    TrackEvent("piggy_bank_dialog_open", {{"source", source}, {"coins_count", coins}});
}

void AppAnalytics::TrackMoneyBoxBuy(int tier, int coins, int playerLevel)
{
    TrackEvent("piggy_bank_buy", {{"tier", tier}, {"coins", coins}, {"level", playerLevel}});
}

void AppAnalytics::TrackOpenMoneyBox(int coins, double leftMinutes, int priority)
{
    TrackEvent("piggy_bank_open", {{"coins", coins}, {"time_left", leftMinutes}, {"priority", priority}});
}
