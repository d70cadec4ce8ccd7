#pragma once

#include "base/events/Event.h"
#include "game/quests/QuestType.h"
#include "kit/config/documents/JsonConfigVersion.h"
#include "kit/player/Saved.h"

#include <functional>

struct QuestData;

// The quests that travel in the cloud save: no daily one, and not the days in a row.
struct QuestsSnapshot
{
    bool IsUnlocked = false;
    bool IsDailyUnlocked = false;
    std::vector<std::string> Complete;
    OrderedMap<std::string, int> Step;
    // -1: the reward waits.
    OrderedMap<std::string, int> Progress;

    void Fields(Archive& a);
};

// Where each quest stands: its state, the step that it works on, counted from 0, and its count towards that step.
class QuestsPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    // The chests of the week are kept like a quest with two steps.
    static constexpr const char* WeeklyQuestId = "weekly_quest";
    static constexpr int WeeklyFullStep = 1;
    // Those that travel with the account.
    static const std::vector<std::string> SyncQuests;

    Event<std::string> OnStateChanged;

    QuestStateType GetState(const std::string& questId) const;
    // Only a reset brings a complete quest back.
    void SetState(const std::string& questId, QuestStateType newState, bool isReset = false);
    int GetCurrentStep(const std::string& questId) const;
    void SetCurrentStep(const std::string& questId, int newStep);
    int GetProgress(const std::string& questId) const;
    void SetProgress(const std::string& questId, int newProgress);
    void ChangeProgress(const std::string& questId, int delta);

    Saved<std::vector<std::string>, SavedForm::Plain> CompleteQuests{this, "_QuestsComplete"};
    void SetQuestComplete(const std::string& questId, bool isComplete);
    bool IsQuestComplete(const std::string& questId) const;

    // Those that are offered now, in their order. A daily slot without a quest holds the empty id.
    std::vector<std::string> GetActiveQuests(QuestType questType) const;
    void SetActiveQuests(QuestType questType, const std::vector<std::string>& ids);
    bool IsQuestActive(const std::string& questId) const;
    // A daily one stays for its day.
    void RemoveActiveQuest(const std::string& questId);
    void ResetAllDailyQuests();
    // Of those that are offered and, if there is one, pass the filter.
    int GetQuestsCountOfState(QuestStateType state, const std::function<bool(const std::string&)>& filter = {}) const;

    // Each lets the reward wait when the target is reached, and answers whether it was. A quest with a fixed reward
    // counts on from target to target; steps count from zero.
    bool UpdateQuestWithCycleProgress(const QuestData& quest);
    bool UpdateQuestProgressWithSteps(const QuestData& quest);
    bool UpdateWeeklyProgress(const std::vector<int>& weeklyQuestSteps);

    Saved<bool> IsQuestsUnlocked{this, "_IsQuestsUnlocked"};
    Saved<bool> IsDailyQuestsUnlocked{this, "_IsDailyQuestsUnlocked"};
    // Today a daily quest ends with its first reward.
    Saved<bool> IsDailyQuestsCanComplete{this, "_IsDailyQuestsCanCompletePropertyName"};
    Saved<bool> IsDialogTutorialShown{this, "_QuestsDialogTutorialShown"};
    // Of the document from which today's quests were chosen.
    JsonConfigVersion ConfigVersion() const;
    void SetConfigVersion(const JsonConfigVersion& version) { _configVersion = version.ToString(); }

    // Developers choose the daily quests themselves.
    Saved<bool, SavedForm::ExactFlag> IsUseCheatedQuests{this, "_IsUseCheatedQuests"};
    std::vector<std::string> GetDailyQuestsOnCurrentDayByCheating() const { return _cheatedQuests; }
    bool HasCheatedQuestsOnNextDay() const { return !_cheatedQuestsText.Get().empty(); }
    void SetDailyQuestsOnNextDay(const std::vector<std::string>& ids) { _cheatedQuests = ids; }
    void RemoveCheatedDailyQuestsOnCurrentDay() { _cheatedQuestsText = ""; }

    QuestsSnapshot GetSnapshot() const;
    // What is complete on either side stays so. Nobody is told.
    void SetSnapshot(const QuestsSnapshot& snapshot);
    // The same in the form of older versions.
    std::string StoreQuestsState() const;
    void RestoreQuestsState(const std::string& text);

private:
    template <class K, class V>
    using SavedMap = Saved<OrderedMap<K, V>, SavedForm::Plain>;

    bool UpdateSteps(const std::string& questId, const std::vector<int>& steps);

    SavedMap<std::string, QuestStateType> _states{this, "_QuestsStatus"};
    SavedMap<std::string, int> _steps{this, "_QuestsSteps"};
    SavedMap<std::string, int> _progress{this, "_QuestsProgress"};
    SavedMap<QuestType, std::vector<std::string>> _active{this, "_QuestsActive"};
    Saved<std::string> _configVersion{this, "_QuestsConfigVersion", "0"};
    Saved<std::vector<std::string>> _cheatedQuests{this, "_QuestsOnNextDayByCheating"};
    Saved<std::string> _cheatedQuestsText{this, "_QuestsOnNextDayByCheating"};
};
