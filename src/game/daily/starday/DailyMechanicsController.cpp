#include "game/daily/starday/DailyMechanicsController.h"

#include "game/analytics/AppAnalytics.h"
#include "game/levels/unlocking/GameElements.h"
#include "kit/player/PlayerSettings.h"
#include "kit/time/MyDtTime.h"

void DailyMechanicTimer::StartTimer(TimeSpan left)
{
    _eventTime = left.TotalSeconds();
    _isUpdateTimer = true;
    OnTimerStart();
}

void DailyMechanicTimer::OnUpdate(float seconds)
{
    if (!_isUpdateTimer)
        return;
    if (_eventTime >= 0)
    {
        _eventTime -= seconds;
        return;
    }
    _eventTime = 0;
    _isUpdateTimer = false;
    OnTimerEnd();
}

DailyMechanicsController& DailyMechanicsController::Build(Node& parent)
{
    Node& root = parent.AddNode("DailyMechanics");
    auto& controller = root.Add<DailyMechanicsController>();
    controller._timer = root.Add<DailyMechanicTimer>();
    controller._timer->OnTimerEnd.Add(&controller, &DailyMechanicsController::CheckEndDate);
    return controller;
}

void DailyMechanicsController::OnCreate()
{
    UpdateMechanicsStatusMap();
    SetupMechanicTimer();
}

void DailyMechanicsController::OnPause(bool isPaused)
{
    if (!isPaused)
        CheckEndDate();
}

// If the timer has run faster than the clock, it is started again for the time that is left.
void DailyMechanicsController::CheckEndDate()
{
    const DailyMechanicType before = _currentMechanic;
    UpdateMechanicsStatusMap();
    SetupMechanicTimer();
    if (_currentMechanic != before)
        OnMechanicUpdated();
}

void DailyMechanicsController::UpdateMechanicsStatusMap()
{
    _currentMechanic = DailyMechanicType::None;
    for (const DailyMechanicType type : EnumValues<DailyMechanicType>())
    {
        if (type == DailyMechanicType::None)
            continue;
        if (_time->IsWaiting(_settings->EndDate(type), TimeSpan::FromDays(1)))
            _currentMechanic = type;
        else
            TrackCollectedElements(type);
    }
}

void DailyMechanicsController::SetupMechanicTimer()
{
    if (_currentMechanic != DailyMechanicType::None)
        _timer->StartTimer(_settings->EndDate(_currentMechanic).Get() - _time->Now());
}

void DailyMechanicsController::TrackCollectedElements(DailyMechanicType type)
{
    const int count = _settings->CollectedElementsCount(type);
    if (count == 0)
        return;
    _analytics->TrackDailyMechanicElementsCollectEvent(type, count);
    _settings->CollectedElementsCount(type) = 0;
}

void DailyMechanicsController::Activate(DailyMechanicType type)
{
    // The clock may have been set forward since the timer was started.
    CheckEndDate();
    if (type == DailyMechanicType::None || type == _currentMechanic)
        return;
    _currentMechanic = type;
    _settings->EndDate(type) = _time->Now().AddDays(1).Date();
    OnMechanicActivated();
    SetupMechanicTimer();
    OnMechanicUpdated();
    _analytics->TrackDailyMechanicEventActivationProperty(type);
}

void DailyMechanicsController::Activate(RewardEventType type)
{
    if (type == RewardEventType::StarDay)
        Activate(DailyMechanicTypeAdapter::Convert(type));
}

bool DailyMechanicsController::IsActive(RewardEventType type) const
{
    return type == RewardEventType::StarDay && _currentMechanic == DailyMechanicTypeAdapter::Convert(type);
}

bool DailyMechanicsController::IsUnlock(DailyMechanicType type) const
{
    return type != DailyMechanicType::None && _elements->IsReached(DailyMechanicTypeAdapter::Convert(type));
}
