#pragma once

#include "kit/config/documents/JsonConfig.h"
#include "kit/goods/RewardChestConfig.h"

// When a rival plays: hardly ever, in long sessions far apart, or briefly all day. None is the player.
ENUM(BotType, None = 0, Afk = 1, Sleepy = 2, Active = 3)

struct MinMaxRangeInt
{
    int Min = 0;
    int Max = 0;

    // The upper limit keeps sums and dates in range.
    void Check() const { RefuseIf(Min < 0 || Max < Min || Max > 1'000'000, "min and max are no range"); }

    void Fields(Archive& a)
    {
        a("min", Min);
        a("max", Max);
    }
};

// How often a rival scores, and how much. Each list has one entry for each action: a factor for the time before it, and
// the least that it scores. Later actions have 1 and 0.
struct BotConfig
{
    MinMaxRangeInt ActionTimeMinutes;
    std::vector<float> ActionTimeTurnFactorsArray;
    MinMaxRangeInt ScorePerAction;
    std::vector<int> MinScorePerActionArray;

    void Fields(Archive& a)
    {
        a("action_time_minutes", ActionTimeMinutes);
        a("action_time_turn_factors", ActionTimeTurnFactorsArray);
        a("score_per_action", ScorePerAction);
        a("min_score_per_action", MinScorePerActionArray);
    }
};

// A contest against rivals that the game plays itself.
struct FakeContestConfig
{
    int EventBuoyCount = 0;
    int PlayerTierAfterWin = 0;
    int RewardChestElementCount = 0;
    int InAppChestElementCount = 0;
    OrderedMap<BotType, BotConfig> BotsConfig;
    // After each victory the rivals score more by this share, and after each defeat less.
    float BotsBoostFactor = 0;
    RewardChestConfig WinRewardConfig;
    OrderedMap<GetBonusType, RewardChestConfig> SecondaryRewardConfig;

    void Check() const;

    void Fields(Archive& a)
    {
        a("event_buoy_count", EventBuoyCount);
        a("player_tier_after_win", PlayerTierAfterWin);
        a("tournament_reward_chest_element_count", RewardChestElementCount);
        a("tournament_inapp_chest_element_count", InAppChestElementCount);
        a("bots_config", BotsConfig);
        a("bots_boost_factor", BotsBoostFactor);
        a("event_win_reward_config", WinRewardConfig);
        a("event_secondary_reward_config", SecondaryRewardConfig);
    }
};

class FakeContestRemoteConfig : public JsonConfig<FakeContestConfig>
{
public:
    FakeContestRemoteConfig() : JsonConfig("fake_contest_config") {}
};
