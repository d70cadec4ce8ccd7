#include "game/quests/QuestsRemoteConfig.h"

#include "game/quests/KnownQuests.h"

#include <algorithm>

void BaseQuestConfig::Check() const
{
    const KnownQuest* known = FindKnownQuest(QuestId);
    const bool isCounting = known && known->IsCounting;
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
