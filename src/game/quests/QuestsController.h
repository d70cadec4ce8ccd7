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

// Runs the quests: offers them day by day, pays their rewards and tells when one waits.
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

    // A reward has counted for the chests of the week.
    Event<> OnWeeklyProgressUpdated;

    RealTimeTimerController& LockQuestsTimer() const { return _timers.UnlockQuestsTimer(); }
    RealTimeTimerController& DailyQuestsTimer() const { return _timers.DailyQuestsTimer(); }
    RealTimeTimerController& WeeklyQuestsTimer() const { return _timers.WeeklyQuestsTimer(); }

    // The player has reached the quests. It may be said again and again.
    void OnUnlock();
    // Pays the reward and moves the quest on. False when no reward waits.
    bool CompleteQuest(const QuestData& quest);
    // In the call that pays the chest.
    void CompleteWeeklyQuest();

    // Fills the groups up; not that of the day.
    void UpdateQuests();
    // Chooses the daily quests again, whichever document they came from.
    void UpdateDailyQuestsCheat();

private:
    void UpdateConfig();
    // False when the player has begun today's quests, and that is to keep them as they are.
    bool UpdateDailyQuestsCanComplete(bool checkProgress);
    // Once for each version of the document.
    void UpdateDailyQuests();
    void OnLockTimerStart();
    // The next day's timer has started.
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
