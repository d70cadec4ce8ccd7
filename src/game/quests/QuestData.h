#pragma once

#include "base/events/Event.h"
#include "game/quests/QuestsRemoteConfig.h"
#include "game/quests/QuestType.h"
#include "kit/goods/GoodsMap.h"
#include "kit/texts/Phrase.h"

#include <functional>

// The definition of a quest. The player's progress is saved in QuestsPlayerSettings, under the quest's id.
struct QuestData
{
    std::string QuestId;
    ::QuestType QuestType = ::QuestType::Daily;
    // Whether the quest is over after its first reward. For daily quests, IsDailyQuestsCanComplete decides instead.
    bool IsSingle = false;
    // Whether the quest counts towards a target.
    bool HasProgress = false;
    bool CanFail = false;
    // Whether the quest starts over after its last step.
    bool IsRestartable = false;
    std::string DescriptionKey;
    // Shown in the description instead of the target.
    std::optional<std::string> DescriptionParam;
    BaseQuestConfig QuestConfig;

    // If this is empty, the quest is always unlocked.
    std::function<bool()> UnlockFunc;
    // Takes the player to where they can do the quest. Empty if the quest has no button for that.
    Callback<> ClickAction;
    // Raised for the quest's row when the state or the count has changed.
    Event<> OnStateUpdated;

    bool IsUnlock() const { return !UnlockFunc || UnlockFunc(); }
    bool IsClickable() const { return bool(ClickAction); }

    // Whether the quest gives the same reward for ever higher targets, instead of having a list of steps.
    bool IsCycle() const { return !QuestConfig.Reward.IsEmpty(); }
    // After a new configuration or a cloud restore, the player may be past the end of the list.
    bool HasStep(int step) const { return IsCycle() || step < std::ssize(QuestConfig.QuestsSteps.Steps); }
    int TargetOf(int step) const;
    GoodsMap RewardOf(int step) const;
    Phrase DescriptionOf(int step) const;
};
