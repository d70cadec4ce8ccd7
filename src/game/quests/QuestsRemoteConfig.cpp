#include "game/quests/QuestsRemoteConfig.h"

#include <algorithm>

bool IsCountingQuest(std::string_view questId)
{
    constexpr std::string_view counting[] = {"d01", "d02", "d03", "d04", "d06", "a03", "a04", "a05", "a06"};
    return std::ranges::count(counting, questId) > 0;
}

void BaseQuestConfig::Check() const
{
    const bool isCounting = IsCountingQuest(QuestId);
    if (!Reward.IsEmpty())
    {
        RefuseIf(!GivesSomething(Reward), QuestId + " gives nothing");
        return RefuseIf(isCounting && (StartValue < 1 || IncrementValue < 0), QuestId + " has no target");
    }
    RefuseIf(QuestsSteps.Steps.empty(), QuestId + " has neither a reward nor steps");
    RefuseIf(isCounting && std::ranges::min(QuestsSteps.Steps) < 1, QuestId + " has a step without a target");
    const bool areRewarded = QuestsSteps.Rewards.size() >= QuestsSteps.Steps.size() &&
                             GivesSomething({{QuestsSteps.RewardType, QuestsSteps.Rewards}});
    RefuseIf(!areRewarded, QuestId + " has a step without a reward");
}

void WeeklyQuestConfig::Check() const
{
    RefuseIf(FirstRewardStep < 1 || LastRewardStep < 1, "a target of the week is missing");
    RefuseIf(RewardConfig.Count() < 2, "one of the two chests of the week is missing");
}
