#pragma once

#include "base/events/Event.h"
#include "game/quests/QuestType.h"
#include "kit/config/documents/JsonConfigVersion.h"
#include "kit/player/Saved.h"

#include <functional>

struct QuestData;

// The quests in the cloud save: all except the daily ones and the one for days in a row.
struct QuestsSnapshot
{
    bool IsUnlocked = false;
    bool IsDailyUnlocked = false;
    std::vector<std::string> Complete;
    OrderedMap<std::string, int> Step;
    // -1 means that the reward is ready to be collected.
    OrderedMap<std::string, int> Progress;

    void Fields(Archive& a);
};

// The player's progress in each quest: its state, the current step (from 0), and the count towards that step.
class QuestsPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    // The chests of the week are kept like a quest with two steps.
    static constexpr const char* WeeklyQuestId = "weekly_quest";
    static constexpr int WeeklyFullStep = 1;
    // The ids of the quests that are part of the cloud save.
    static const std::vector<std::string> SyncQuests;

    Event<std::string> OnStateChanged;

    QuestStateType GetState(const std::string& questId) const;
    // A complete quest keeps its state, unless this is a reset.
    void SetState(const std::string& questId, QuestStateType newState, bool isReset = false);
    int GetCurrentStep(const std::string& questId) const;
    void SetCurrentStep(const std::string& questId, int newStep);
    int GetProgress(const std::string& questId) const;
    void SetProgress(const std::string& questId, int newProgress);
    void ChangeProgress(const std::string& questId, int delta);

    Saved<std::vector<std::string>, SaveFormat::Plain> CompleteQuests{this, "_QuestsComplete"};
    void SetQuestComplete(const std::string& questId, bool isComplete);
    bool IsQuestComplete(const std::string& questId) const;

    // The ids of the quests currently offered, in their order. A daily slot without a quest has an empty id.
    std::vector<std::string> GetActiveQuests(QuestType questType) const;
    void SetActiveQuests(QuestType questType, const std::vector<std::string>& ids);
    bool IsQuestActive(const std::string& questId) const;
    // Daily quests are not removed, but stay until the end of the day.
    void RemoveActiveQuest(const std::string& questId);
    void ResetAllDailyQuests();
    // Counts only quests that are currently offered and pass the filter, if there is one.
    int GetQuestsCountOfState(QuestStateType state, const std::function<bool(const std::string&)>& filter = {}) const;

    // If the target is reached, each of these makes the reward ready and returns true. A quest with a fixed reward
    // keeps its count for the next target; a quest with steps starts each of them at 0.
    bool UpdateQuestWithCycleProgress(const QuestData& quest);
    bool UpdateQuestProgressWithSteps(const QuestData& quest);
    bool UpdateWeeklyProgress(const std::vector<int>& weeklyQuestSteps);

    Saved<bool> IsQuestsUnlocked{this, "_IsQuestsUnlocked"};
    Saved<bool> IsDailyQuestsUnlocked{this, "_IsDailyQuestsUnlocked"};
    // Whether today's daily quests are over after their first reward.
    Saved<bool> IsDailyQuestsCanComplete{this, "_IsDailyQuestsCanCompletePropertyName"};
    Saved<bool> IsDialogTutorialShown{this, "_QuestsDialogTutorialShown"};
    // The version of the configuration from which today's quests were chosen.
    JsonConfigVersion ConfigVersion() const;
    void SetConfigVersion(const JsonConfigVersion& version) { _configVersion = version.ToString(); }

    // Whether the daily quests are those that a developer has chosen.
    Saved<bool, SaveFormat::ExactFlag> IsUseCheatedQuests{this, "_IsUseCheatedQuests"};
    std::vector<std::string> GetDailyQuestsOnCurrentDayByCheating() const { return _cheatedQuests; }
    bool HasCheatedQuestsOnNextDay() const { return !_cheatedQuestsText.Get().empty(); }
    void SetDailyQuestsOnNextDay(const std::vector<std::string>& ids) { _cheatedQuests = ids; }
    void RemoveCheatedDailyQuestsOnCurrentDay() { _cheatedQuestsText = ""; }

    QuestsSnapshot GetSnapshot() const;
    // A quest that is complete here or in the snapshot stays complete. Does not raise OnStateChanged.
    void SetSnapshot(const QuestsSnapshot& snapshot);
    // The same snapshot in the format of older versions.
    std::string StoreQuestsState() const;
    void RestoreQuestsState(const std::string& text);

private:
    template <class K, class V>
    using SavedMap = Saved<OrderedMap<K, V>, SaveFormat::Plain>;

    bool UpdateSteps(const std::string& questId, const std::vector<int>& steps);

    SavedMap<std::string, QuestStateType> _states{this, "_QuestsStatus"};
    SavedMap<std::string, int> _steps{this, "_QuestsSteps"};
    SavedMap<std::string, int> _progress{this, "_QuestsProgress"};
    SavedMap<QuestType, std::vector<std::string>> _active{this, "_QuestsActive"};
    Saved<std::string> _configVersion{this, "_QuestsConfigVersion", "0"};
    Saved<std::vector<std::string>> _cheatedQuests{this, "_QuestsOnNextDayByCheating"};
    Saved<std::string> _cheatedQuestsText{this, "_QuestsOnNextDayByCheating"};
};
