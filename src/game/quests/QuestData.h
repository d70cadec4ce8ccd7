#pragma once

#include "base/events/Event.h"
#include "game/quests/QuestsRemoteConfig.h"
#include "game/quests/QuestType.h"
#include "kit/goods/GoodsMap.h"
#include "kit/texts/Phrase.h"

#include <functional>

// What a quest is; where the player stands in it is saved under its id.
struct QuestData
{
    std::string QuestId;
    ::QuestType QuestType = ::QuestType::Daily;
    // Its first reward ends it.
    bool IsSingle = false;
    // It counts towards a target.
    bool HasProgress = false;
    bool CanFail = false;
    // After its last step comes the first again.
    bool IsRestartable = false;
    std::string DescriptionKey;
    // Stands in the description in place of the target.
    std::optional<std::string> DescriptionParam;
    BaseQuestConfig QuestConfig;

    // Without it the quest is always open.
    std::function<bool()> UnlockFunc;
    // What a tap does that leads to the quest's place.
    Callback<> ClickAction;
    // For its panel: the state or the count has changed.
    Event<> OnStateUpdated;

    bool IsUnlock() const { return !UnlockFunc || UnlockFunc(); }
    bool IsClickable() const { return bool(ClickAction); }

    // The same reward for ever higher targets, in place of a list of steps.
    bool IsCycle() const { return !QuestConfig.Reward.IsEmpty(); }
    // A new document or a copy from the cloud can leave a quest beyond its list.
    bool HasStep(int step) const { return IsCycle() || step < std::ssize(QuestConfig.QuestsSteps.Steps); }
    int TargetOf(int step) const;
    GoodsMap RewardOf(int step) const;
    Phrase DescriptionOf(int step) const;
};
