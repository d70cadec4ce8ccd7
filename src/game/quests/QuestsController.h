#pragma once

#include "base/container/Container.h"
#include "game/quests/days/QuestsTimers.h"

class InventoryController;
class LocalizationController;
class PlayerSettings;
class QuestsManager;
class QuestsNotificationsQueue;
class QuestsSelection;
struct QuestData;

// Runs the quests: offers new ones each day, gives their rewards, and tells the player when a reward is ready.
class QuestsController : public Object, public IInitializable, public ITickable
{
public:
    QuestsController(
        QuestsManager& quests, QuestsHandler& handler, QuestsSelection& selection, QuestsTimers& timers,
        QuestsPlayerSettings& settings, QuestsRemoteConfig& config, QuestsNotificationsQueue& notifications,
        InventoryController& inventory, PlayerSettings& player, const LocalizationController& texts,
        GlobalEventManager& events, AppAnalytics& analytics);

    void Initialize() override;
    void Tick() override;

    // Raised when a reward has counted towards the weekly chests.
    Event<> OnWeeklyProgressUpdated;

    RealTimeTimerController& LockQuestsTimer() const { return _timers.UnlockQuestsTimer(); }
    RealTimeTimerController& DailyQuestsTimer() const { return _timers.DailyQuestsTimer(); }
    RealTimeTimerController& WeeklyQuestsTimer() const { return _timers.WeeklyQuestsTimer(); }

    // Call it when the player has reached the quests. Further calls do no harm.
    void OnUnlock();
    // Gives the reward and moves the quest on to its next step. Returns false if no reward is ready.
    bool CompleteQuest(const QuestData& quest);
    // Call it right after crediting the chest, without a wait in between, so that both are saved together.
    void CompleteWeeklyQuest();

    // Fills up all groups of quests except the daily one.
    void UpdateQuests();
    // Chooses the daily quests again, even if the configuration has not changed.
    void UpdateDailyQuestsCheat();

private:
    void UpdateConfig();
    // With checkProgress, returns false and changes nothing if the player has already begun one of today's quests.
    bool UpdateDailyQuestsCanComplete(bool checkProgress);
    // Chooses today's quests, but only once for each version of the configuration.
    void UpdateDailyQuests();
    void OnLockTimerStart();
    // Called when the timer of the next day has started.
    void OnDailyTimerEnd();

    void ApplyReward(const QuestData& quest);
    void UpdateQuestStatus(const QuestData& quest);
    void ApplyCompleteQuest(const QuestData& quest);
    void UpdateWeeklyQuestProgress();

    void OnStateChanged(const std::string& questId);
    void TrackQuestComplete(const QuestData& quest);
    void UpdateQuestsUnlock();
    void ShowQuestNotification(const std::string& questId);

    QuestsManager& _quests;
    QuestsHandler& _handler;
    QuestsSelection& _selection;
    QuestsTimers& _timers;
    QuestsPlayerSettings& _settings;
    QuestsRemoteConfig& _config;
    QuestsNotificationsQueue& _notifications;
    InventoryController& _inventory;
    PlayerSettings& _player;
    const LocalizationController& _texts;
    GlobalEventManager& _events;
    AppAnalytics& _analytics;
};
