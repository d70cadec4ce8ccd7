#include "game/quests/QuestsController.h"

#include "game/analytics/AppAnalytics.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/levels/unlocking/UnLockElementType.h"
#include "game/quests/days/QuestsSelection.h"
#include "game/quests/QuestsHandler.h"
#include "game/quests/QuestsManager.h"
#include "game/quests/QuestsNotificationsQueue.h"
#include "game/quests/QuestsPlayerSettings.h"
#include "game/rewards/inventory/InventoryController.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/player/PlayerSettings.h"

namespace
{
constexpr const char* QuestCompleteSource = "quest_complete";
}

QuestsController::QuestsController(
    QuestsManager& quests, QuestsHandler& handler, QuestsSelection& selection, QuestsTimers& timers,
    QuestsPlayerSettings& settings, QuestsRemoteConfig& config, QuestsNotificationsQueue& notifications,
    InventoryController& inventory, PlayerSettings& player, const LocalizationController& texts,
    GlobalEventManager& events, AppAnalytics& analytics)
    : _quests(quests),
      _handler(handler),
      _selection(selection),
      _timers(timers),
      _settings(settings),
      _config(config),
      _notifications(notifications),
      _inventory(inventory),
      _player(player),
      _texts(texts),
      _events(events),
      _analytics(analytics)
{
}

void QuestsController::Initialize()
{
    _config.SubscribeAndApply(this, &QuestsController::UpdateConfig);
    // Listens before SetupTimers, because a timer that is started there also begins a day with new quests.
    LockQuestsTimer().OnTimerStart.Add(this, &QuestsController::OnLockTimerStart);
    DailyQuestsTimer().OnTimerStart.Add(this, &QuestsController::OnDailyTimerEnd);
    _timers.SetupTimers();
    _events.OnPlayerSettingsRestored.Add(this, &QuestsController::UpdateQuests);
    _events.OnPlayerSettingsRestored.Add(this, &QuestsController::UpdateDailyQuests);
    _settings.OnStateChanged.Add(this, &QuestsController::OnStateChanged);
}

void QuestsController::Tick()
{
    _timers.UpdateTimers();
    _notifications.Update();
}

void QuestsController::UpdateConfig()
{
    UpdateQuests();
    if (UpdateDailyQuestsCanComplete(true))
        UpdateDailyQuests();
}

void QuestsController::UpdateQuests()
{
    const QuestsConfig& config = _config.GetConfigData();
    _selection.SetupQuests(QuestType::Install, config.InstallQuests);
    _selection.SetupQuests(QuestType::Additional, config.AdditionalQuests);
    _selection.SetupQuests(QuestType::Social, config.SocialQuests);
}

bool QuestsController::UpdateDailyQuestsCanComplete(bool checkProgress)
{
    const auto isBegun = [this](const std::string& id) { return _settings.GetProgress(id) > 0; };
    if (checkProgress && std::ranges::any_of(_settings.GetActiveQuests(QuestType::Daily), isBegun))
        return false;
    _settings.IsDailyQuestsCanComplete = _config.GetConfigData().DailyQuestsCanComplete;
    return true;
}

void QuestsController::UpdateDailyQuests()
{
    const JsonConfigVersion version = _config.Version().value_or(JsonConfigVersion());
    if (_settings.ConfigVersion() >= version)
        return;
    _settings.SetConfigVersion(version);
    UpdateDailyQuestsCheat();
}

void QuestsController::UpdateDailyQuestsCheat()
{
    if (_settings.IsDailyQuestsUnlocked)
        _selection.SetupDailyQuests(_config.GetConfigData());
}

void QuestsController::OnLockTimerStart()
{
    UpdateDailyQuestsCanComplete(false);
    UpdateDailyQuests();
}

void QuestsController::OnDailyTimerEnd()
{
    _settings.SetConfigVersion({});
    _settings.ResetAllDailyQuests();
    UpdateDailyQuestsCanComplete(false);
    UpdateDailyQuests();
}

void QuestsController::OnUnlock()
{
    _timers.SetupTimers();
    if (_settings.IsQuestsUnlocked)
        return;
    // Set first, because counting the day may change a quest's state, which leads back to this method.
    _settings.IsQuestsUnlocked = true;
    _handler.InitializeAdditional06();
}

bool QuestsController::CompleteQuest(const QuestData& quest)
{
    if (_settings.GetState(quest.QuestId) != QuestStateType::GetReward)
        return false;
    ApplyReward(quest);
    UpdateQuestStatus(quest);
    UpdateWeeklyQuestProgress();
    UpdateQuests();
    return true;
}

void QuestsController::ApplyReward(const QuestData& quest)
{
    _inventory.DeliverShopGoods(
        quest.RewardOf(_settings.GetCurrentStep(quest.QuestId)),
        BiAnalyticsHelper::BuildIncomeParameters(
            QuestCompleteSource, CurrencySourceType::Meta, CurrencyMonetizationType::Free));
}

void QuestsController::UpdateQuestStatus(const QuestData& quest)
{
    const int step = _settings.GetCurrentStep(quest.QuestId);
    const bool isLastStep = step == std::numeric_limits<int>::max() || !quest.HasStep(step + 1);
    const bool isSingle =
        quest.QuestType == QuestType::Daily ? _settings.IsDailyQuestsCanComplete.Get() : quest.IsSingle;
    if (isSingle || (isLastStep && !quest.IsRestartable))
        return ApplyCompleteQuest(quest);
    _settings.SetState(quest.QuestId, QuestStateType::InProgress);
    _settings.SetCurrentStep(quest.QuestId, isLastStep ? 0 : step + 1);
}

void QuestsController::ApplyCompleteQuest(const QuestData& quest)
{
    _settings.SetState(quest.QuestId, QuestStateType::Complete);
    _settings.SetQuestComplete(quest.QuestId, true);
    _settings.RemoveActiveQuest(quest.QuestId);
}

void QuestsController::UpdateWeeklyQuestProgress()
{
    const std::string id = QuestsPlayerSettings::WeeklyQuestId;
    if (!_settings.IsDailyQuestsUnlocked || _settings.GetState(id) == QuestStateType::GetReward)
        return;
    _settings.ChangeProgress(id, 1);
    _settings.UpdateWeeklyProgress(_quests.GetWeeklyQuestSteps());
    OnWeeklyProgressUpdated();
}

void QuestsController::CompleteWeeklyQuest()
{
    const std::string id = QuestsPlayerSettings::WeeklyQuestId;
    if (_settings.GetCurrentStep(id) >= QuestsPlayerSettings::WeeklyFullStep)
    {
        _settings.SetState(id, QuestStateType::Complete);
        return _analytics.TrackQuestWeeklyCompleteProperty();
    }
    _settings.SetCurrentStep(id, QuestsPlayerSettings::WeeklyFullStep);
    _settings.SetState(id, QuestStateType::InProgress);
}

void QuestsController::OnStateChanged(const std::string& questId)
{
    if (_quests.HasQuestData(questId))
        TrackQuestComplete(*_quests.GetQuestData(questId));
    UpdateQuestsUnlock();
    ShowQuestNotification(questId);
    _events.OnQuestComplete(questId);
}

void QuestsController::TrackQuestComplete(const QuestData& quest)
{
    const QuestStateType state = _settings.GetState(quest.QuestId);
    const bool isReached = state == QuestStateType::GetReward;
    if (isReached && !quest.CanFail)
        _analytics.TrackQuestCompleteEvent(quest, _settings.GetCurrentStep(quest.QuestId));
    if (isReached && quest.QuestType == QuestType::Daily)
        _analytics.TrackQuestDailyCompleteProperty();
    if (quest.CanFail && (isReached || state == QuestStateType::Fail))
        _analytics.TrackQuestCompleteEvent(quest, isReached);
}

// A new day changes the states of quests even while the player is at the beginning in another language. That must not
// unlock the quests there, so this checks that the player has reached them.
void QuestsController::UpdateQuestsUnlock()
{
    const std::string element = EnumName(UnLockElementType::Quests);
    if (_player.IsGameElementUnLock(element) || !_handler.HasReachedQuests())
        return;
    _player.IsGameElementUnLock(element) = true;
    OnUnlock();
}

void QuestsController::ShowQuestNotification(const std::string& questId)
{
    if (_settings.GetState(questId) == QuestStateType::GetReward && _quests.CanBeShown(questId))
        _notifications.AddNotification(
            _quests.GetQuestData(questId)->DescriptionOf(_settings.GetCurrentStep(questId)).Translate(_texts));
}
