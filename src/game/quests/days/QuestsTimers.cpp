#include "game/quests/days/QuestsTimers.h"

#include "game/analytics/AppAnalytics.h"
#include "game/quests/QuestsHandler.h"
#include "game/quests/QuestsPlayerSettings.h"
#include "game/quests/QuestsRemoteConfig.h"
#include "kit/application/GlobalEventManager.h"

QuestsTimers::QuestsTimers(
    const RealTimeTimerFactory& timers, QuestsPlayerSettings& settings, const QuestsHandler& handler,
    const QuestsRemoteConfig& config, const MyDtTime& time, GlobalEventManager& events, AppAnalytics& analytics)
    : _settings(settings),
      _handler(handler),
      _config(config),
      _time(time),
      _analytics(analytics),
      _unlock(timers.NewTimer("q_unlock")),
      _daily(timers.NewTimer("d_quests")),
      _weekly(timers.NewTimer("w_quests"))
{
    events.OnPlayerSettingsRestored.Add(this, &QuestsTimers::SetupTimers);
    _unlock->OnTimerEnd.Add(this, &QuestsTimers::OnUnlockTimerEnd);
    _daily->OnTimerEnd.Add(this, &QuestsTimers::OnDailyTimerEnd);
    _weekly->OnTimerEnd.Add(this, &QuestsTimers::OnWeeklyTimerEnd);
}

void QuestsTimers::SetupTimers()
{
    if (!_handler.HasReachedQuests())
        return;
    const DateTime now = _time.UtcNow();
    if (!_settings.IsDailyQuestsUnlocked)
        return _unlock->StartTimer(now, TimeSpan::FromHours(_config.GetConfigData().OpenTimerHours));
    _daily->StartTimer(now, _time.UntilMidnight());
    _weekly->StartTimer(now, _time.UntilMidnight(7));
}

void QuestsTimers::UpdateTimers()
{
    _unlock->UpdateTimer();
    _daily->UpdateTimer();
    // If a weekly chest is full, the week does not end until the player has opened it.
    if (_weekly->TotalSeconds() != 0 ||
        _settings.GetState(QuestsPlayerSettings::WeeklyQuestId) != QuestStateType::GetReward)
        _weekly->UpdateTimer();
}

void QuestsTimers::OnUnlockTimerEnd()
{
    _settings.IsDailyQuestsUnlocked = true;
    _analytics.TrackDailyQuestUnlockEvent();
    SetupTimers();
}

// Rewards that were not collected are lost at the end of the day.
void QuestsTimers::OnDailyTimerEnd()
{
    // Cleared first, because a change of state may unlock the quests, and that already chooses those of the new day.
    const std::vector<std::string> yesterday = _settings.GetActiveQuests(QuestType::Daily);
    _settings.SetActiveQuests(QuestType::Daily, {});
    for (const std::string& id : yesterday)
    {
        _settings.SetProgress(id, 0);
        _settings.SetCurrentStep(id, 0);
        _settings.SetState(id, QuestStateType::InProgress);
    }
    SetupTimers();
}

void QuestsTimers::OnWeeklyTimerEnd()
{
    const std::string id = QuestsPlayerSettings::WeeklyQuestId;
    _settings.SetState(id, QuestStateType::InProgress, true);
    _settings.SetProgress(id, 0);
    _settings.SetCurrentStep(id, 0);
    SetupTimers();
}
