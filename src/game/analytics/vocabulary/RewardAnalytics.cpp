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

void AppAnalytics::TrackRewardChestWindowOpenEvent(const std::string& chestId)
{
    TrackEvent("reward_chest_window_open", "chest_id", chestId);
}

void AppAnalytics::TrackRewardChestContinueClickEvent(const std::string& chestId)
{
    TrackEvent("reward_chest_continue_click", "chest_id", chestId);
}

void AppAnalytics::TrackRewardChestConfirmWindowOpenEvent(const std::string& chestId)
{
    TrackEvent("confirm_window_open", "chest_id", chestId);
}

void AppAnalytics::TrackRewardChestConfirmWindowRewardedContinueClickEvent(const std::string& chestId)
{
    TrackEvent("confirm_window_rewarded_continue_click", "chest_id", chestId);
}

void AppAnalytics::TrackRewardChestRewardedGetClickEvent(bool isInApp, const std::string& chestId)
{
    TrackEvent("reward_chest_rewarded_get_click", isInApp ? "in_app" : "rewarded", chestId);
}

void AppAnalytics::TrackRewardChestConfirmWindowRewardedGetClickEvent(bool isInApp, const std::string& chestId)
{
    TrackEvent("confirm_window_rewarded_get_click", isInApp ? "in_app" : "rewarded", chestId);
}

void AppAnalytics::TrackRewardChestVideoFinishedEvent(const std::string& placement)
{
    TrackEvent("reward_chest_video_finished", "placement", placement);
}

void AppAnalytics::TrackRewardChestLevelPackRewardGetEvent(const std::string& placement)
{
    TrackEvent("level_pack_reward_get", "placement", placement);
}

void AppAnalytics::TrackRewardChestTutorialOpen()
{
    TrackEvent("reward_chest_tutorial_open");
}

void AppAnalytics::TrackRewardRoadAutoOpenEvent()
{
    TrackEvent("auto_open_rewardRoad");
}

void AppAnalytics::TrackRewardRoadManuallyOpenEvent()
{
    TrackEvent("manually_open_rewardRoad");
}

void AppAnalytics::TrackRewardRoadClickExitButtonEvent()
{
    TrackEvent("click_rewardRoad_exit_button");
}

void AppAnalytics::TrackRewardRoadGetRewardEvent(int step, RoadRewardType type, ContainerItemType itemType, int count)
{
    const AnalyticsMap reward{{EnumName(type), AnalyticsMap{{EnumName(itemType), count}}}};
    TrackEvent("get_reward_rewardRoad", {{std::to_string(step), AnalyticsMap{{"receive_type", reward}}}});
}

void AppAnalytics::TrackRewardRoadUseAfterEvent(bool isAuto)
{
    TrackEvent("use_after", "open", isAuto ? "start_show" : "manually_open");
}

void AppAnalytics::TrackOpenRouletteMainScreen()
{
    TrackEvent("open_roulette_main_screen");
}

void AppAnalytics::TrackClickRouletteExitButton()
{
    TrackEvent("click_roulette_exit_button");
}

void AppAnalytics::TrackClickRouletteSpin(SpinType type)
{
    Guard([&] { TrackEvent("click_roulette_spin", "type", SpinName(type)); });
}

void AppAnalytics::TrackGetRouletteReward(ContainerItemType itemType, int count)
{
    TrackEvent("get_roulette_reward", {{EnumName(itemType), AnalyticsMap{{"num", count}}}});
}

void AppAnalytics::TrackOpenRouletteChanceDialog()
{
    TrackEvent("open_roulette_chance_dialog");
}

void AppAnalytics::TrackMoneyBoxDialogOpenEvent(const std::string& source, int coins)
{
    TrackEvent("piggy_bank_dialog_open", {{"source", source}, {"coins_count", coins}});
}

void AppAnalytics::TrackMoneyBoxInfoClick()
{
    TrackEvent("piggy_bank_info_click");
}

void AppAnalytics::TrackMoneyBoxBuy(int tier, int coins, int playerLevel)
{
    TrackEvent("piggy_bank_buy", {{"tier", tier}, {"coins", coins}, {"level", playerLevel}});
}

void AppAnalytics::TrackOpenMoneyBox(int coins, double leftMinutes, int priority)
{
    TrackEvent("piggy_bank_open", {{"coins", coins}, {"time_left", leftMinutes}, {"priority", priority}});
}

void AppAnalytics::TrackMoneyBoxTierIncrease(int newTier)
{
    TrackEvent("piggy_bank_tier_increase", "tier", newTier);
}
