#include "game/events/contest/FakeContestRemoteConfig.h"

void FakeContestConfig::Check() const
{
    for (const BotType bot : {BotType::Afk, BotType::Sleepy, BotType::Active})
        RefuseIf(!BotsConfig.Contains(bot), "the rival " + EnumName(bot) + " is missing");
    RefuseIf(WinRewardConfig.Reward.empty() || SecondaryRewardConfig.Count() < 2, "one of the three chests is missing");
    RefuseIf(
        RewardChestElementCount < 1 || InAppChestElementCount <= RewardChestElementCount,
        "the second chest does not come after the first");
}
