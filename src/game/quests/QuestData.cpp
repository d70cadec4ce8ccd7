#include "game/quests/QuestData.h"

#include <limits>

int QuestData::TargetOf(int step) const
{
    if (!IsCycle())
        return QuestConfig.QuestsSteps.Steps.at(size_t(step));
    const int64_t target = QuestConfig.StartValue + int64_t(step) * QuestConfig.IncrementValue;
    return int(std::min<int64_t>(target, std::numeric_limits<int>::max()));
}

GoodsMap QuestData::RewardOf(int step) const
{
    const QuestStepConfig& steps = QuestConfig.QuestsSteps;
    if (IsCycle() || step >= std::ssize(steps.Rewards))
        return QuestConfig.Reward;
    return {{steps.RewardType, steps.Rewards[size_t(step)]}};
}

Phrase QuestData::DescriptionOf(int step) const
{
    if (DescriptionKey.empty())
        return {};
    if (DescriptionParam)
        return Phrase::Key(DescriptionKey, *DescriptionParam);
    return HasProgress ? Phrase::Key(DescriptionKey, TargetOf(step)) : Phrase::Key(DescriptionKey);
}
