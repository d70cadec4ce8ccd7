#pragma once

#include "kit/config/documents/JsonConfig.h"
#include "kit/goods/RewardChestConfig.h"

// What the places along a dive bring.
ENUM(
    DepthSecretsRewardType, Nothing = 0, Energy = 1, Coins = 2, Hint_1 = 3, Hint_2 = 4, Hint_3 = 5, Hint_4 = 6,
    Chest = 7)

// Where the time until the next energy can stand.
ENUM(DepthSecretsTimerPlacement, MainMenu = 0, LevelsScreen = 1, FinalScreen = 2, Other = 3)

struct DepthSecretsEnergyConfig
{
    int MaxEnergy = 0;
    float CooldownInMinutes = 0;
    int EnergyForOneCooldown = 0;
    int EnergyPerLevel = 0;
    bool IsCollectOverMaxEnergy = false;

    void Fields(Archive& a)
    {
        a("max_energy", MaxEnergy);
        a("cooldown_time_in_minutes", CooldownInMinutes);
        a("energy_per_cooldown", EnergyForOneCooldown);
        a("energy_per_level", EnergyPerLevel);
        a("is_collect_over_max_energy", IsCollectOverMaxEnergy);
    }
};

struct DepthSecretsEnergyRestoreConfig
{
    int CoinsForRestore = 0;
    int EnergyForCoins = 0;
    int EnergyForRewarded = 0;
    bool ShowEnergyForRewardedButton = false;

    void Fields(Archive& a)
    {
        a("coins_for_coin_restore", CoinsForRestore);
        a("energy_for_coins", EnergyForCoins);
        a("energy_for_rewarded", EnergyForRewarded);
        a("show_energy_for_rewarded_button", ShowEnergyForRewardedButton);
    }
};

struct DepthSecretsViewConfig
{
    bool IsShowTimerInMainMenu = false;
    bool IsShowTimerInFinalScreen = false;
    bool IsShowTimerInLevelsScreen = false;

    bool GetTimerVisibility(DepthSecretsTimerPlacement placement) const;

    void Fields(Archive& a)
    {
        a("is_show_timer_in_main_menu", IsShowTimerInMainMenu);
        a("is_show_timer_in_final_screen", IsShowTimerInFinalScreen);
        a("is_show_timer_in_levels_screen", IsShowTimerInLevelsScreen);
    }
};

struct DepthSecretsRewardSlot
{
    OrderedMap<DepthSecretsRewardType, std::vector<int>> Rewards;

    void Fields(Archive& a) { a("slot", Rewards); }
};

struct DepthSecretsRewardConfig
{
    ::RewardChestConfig RewardChestConfig;
    std::vector<DepthSecretsRewardSlot> RewardSlots;

    void Fields(Archive& a)
    {
        a("RewardChestConfig", RewardChestConfig);
        a("RewardSlotsConfig", RewardSlots);
    }
};

struct DepthSecretsScreenConfig
{
    float MaxScrollOffsetFromBottom = 0;
    float TutorialCursorShowDelay = 0;

    void Fields(Archive& a)
    {
        a("max_scroll_offset_from_bottom", MaxScrollOffsetFromBottom);
        a("hand_cursor_show_delay_sec", TutorialCursorShowDelay);
    }
};

// The rules of the dive.
struct DepthSecretsConfig
{
    DepthSecretsEnergyConfig EnergyConfig;
    DepthSecretsEnergyRestoreConfig RestoreConfig;
    DepthSecretsViewConfig ViewConfig;
    DepthSecretsRewardConfig RewardConfig;
    DepthSecretsScreenConfig ScreenConfig;

    void Fields(Archive& a)
    {
        a("EnergyConfig", EnergyConfig);
        a("RestoreConfig", RestoreConfig);
        a("ViewConfig", ViewConfig);
        a("RewardConfig", RewardConfig);
        a("ScreenConfig", ScreenConfig);
    }
};

class DepthSecretsRemoteConfig : public JsonConfig<DepthSecretsConfig>
{
public:
    DepthSecretsRemoteConfig() : JsonConfig("depth_secrets_config") {}
};
