#include "kit/time/timers/TimerFormatController.h"

void TimerFormatController::Setup(ITimerController& controller)
{
    _timerA->Initialize(controller);
    _timerB->Initialize(controller);
    UpdateTimers();
}

void TimerFormatController::UpdateTimers()
{
    const ITimerController* controller = _timerA->Controller();
    if (!_isLocked && controller && _timerB->HasTimerController() && controller->IsUpdateTimer())
        Show(_changeFromAToBSeconds < float(controller->TotalSeconds()));
}

void TimerFormatController::OnReset()
{
    _timerA->RemoveTimerController();
    _timerB->RemoveTimerController();
    _isLocked = false;
}

void TimerFormatController::Force(bool isTimerA)
{
    _isLocked = true;
    Show(isTimerA);
}

void TimerFormatController::Show(bool isTimerA)
{
    TimerView& shown = isTimerA ? *_timerA : *_timerB;
    const bool isNew = !shown.GetNode().IsActive();
    _timerA->GetNode().SetActive(isTimerA);
    _timerB->GetNode().SetActive(!isTimerA);
    // The view was inactive and would show an outdated time for one frame.
    if (isNew)
        shown.UpdateTimer(true);
}
