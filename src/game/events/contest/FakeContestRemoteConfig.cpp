#include "game/events/contest/FakeContestRemoteConfig.h"

#include "base/log/Dbg.h"

bool FakeContestConfig::IsUsable() const
{
    return BotsConfig.Contains(BotType::Afk) && BotsConfig.Contains(BotType::Sleepy) &&
           BotsConfig.Contains(BotType::Active) && !WinRewardConfig.Reward.empty() &&
           SecondaryRewardConfig.Contains(GetBonusType::RewardedVideo) &&
           SecondaryRewardConfig.Contains(GetBonusType::InApp) && 0 < RewardChestElementCount &&
           RewardChestElementCount < InAppChestElementCount;
}

FakeContestConfig FakeContestRemoteConfig::GetConfigObject(const Json& document) const
{
    auto config = ReadRecord<FakeContestConfig>(document);
    if (!config.IsUsable())
        Dbg::LogWarning("[FakeContest] The document lacks a kind of bot, a chest or rising thresholds.");
    return config;
}
