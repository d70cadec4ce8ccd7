#pragma once

#include "kit/config/documents/JsonConfig.h"
#include "kit/goods/RewardChestConfig.h"

// What the player can find at the depth points of a dive.
ENUM(
    DepthSecretsRewardType, Nothing = 0, Energy = 1, Coins = 2, Hint_1 = 3, Hint_2 = 4, Hint_3 = 5, Hint_4 = 6,
    Chest = 7)

// Where the time until the next energy can be shown.
ENUM(DepthSecretsTimerPlacement, MainMenu = 0, LevelsScreen = 1, FinalScreen = 2, Other = 3)

struct DepthSecretsEnergyConfig
{
    int MaxEnergy = 0;
    float CooldownInMinutes = 0;
    int EnergyForOneCooldown = 0;
    int EnergyPerLevel = 0;
    bool IsCollectOverMaxEnergy = false;

    void Check() const
    {
        RefuseIf(MaxEnergy < 1, "there is no energy");
        RefuseIf(EnergyPerLevel < 0 || EnergyPerLevel > MaxEnergy, "no energy is enough for a level");
        RefuseIf(CooldownInMinutes < 0 || EnergyForOneCooldown < 0, "waiting takes energy");
    }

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

    void Check() const { RefuseIf(EnergyForCoins > 0 && CoinsForRestore < 1, "the energy for coins costs nothing"); }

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

    void Check() const
    {
        using enum DepthSecretsRewardType;
        RefuseIf(Rewards.IsEmpty(), "the slot is empty");
        // The type Nothing needs no amount, and of Chest there is always one.
        for (const auto& [type, amounts] : Rewards)
            RefuseIf(
                type != Nothing && type != Chest && (amounts.empty() || std::ranges::min(amounts) < 0),
                EnumName(type) + " has no amount");
    }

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

    void Check() const
    {
        RefuseIf(MaxScrollOffsetFromBottom < 0 || TutorialCursorShowDelay < 0, "a number is below 0");
    }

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

    void Check() const { RefuseIf(EnergyConfig.MaxEnergy < 1, "\"EnergyConfig\" is missing"); }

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
