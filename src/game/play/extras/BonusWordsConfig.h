#pragma once

#include "kit/config/documents/JsonConfig.h"
#include "kit/goods/RewardChestConfig.h"

// How many extra words bring a prize, and which one.
struct BonusWordsConfig
{
    // The number of prizes after which the goal starts to grow.
    int FirstStep = 0;
    int WinAmountMin = 0;
    int WinAmountMax = 0;
    int Increase = 0;
    // The first goal. Later also the number of prizes after which the goal grows again.
    int Collect = 0;
    int CoinsPrize = 0;
    float CoinsPrizeExtraFactor = 0;
    int TutorialPriority = 0;
    OrderedMap<GetBonusType, RewardChestConfig> Rewards;

    void Check() const
    {
        RefuseIf(Collect < 1 || WinAmountMin < 1 || WinAmountMax < 1 || Increase < 0, "the bottle has no goal");
        RefuseIf(Rewards.Count() < 2, "one of the two chests is missing");
    }

    void Fields(Archive& a)
    {
        a("bonusWordsFirstStep", FirstStep);
        a("bonusWordsWinAmountMin", WinAmountMin);
        a("bonusWordsWinAmountMax", WinAmountMax);
        a("bonusWordsIncrease", Increase);
        a("bonusWordsCollect", Collect);
        a("coinsPrize", CoinsPrize);
        a("coinsPrizeExtraFactor", CoinsPrizeExtraFactor);
        a("tutorialPriority", TutorialPriority);
        a("RewardConfig", Rewards);
    }
};

class BonusWordsRemoteConfig : public JsonConfig<BonusWordsConfig>
{
public:
    BonusWordsRemoteConfig() : JsonConfig("bonus_words_config") {}
};
