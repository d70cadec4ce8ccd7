#include "game/daily/calendar/CalendarHintController.h"

#include "game/daily/calendar/CalendarDateSelector.h"
#include "game/daily/calendar/CalendarModel.h"
#include "game/daily/calendar/days/CalendarItemController.h"
#include "kit/effects/hand/CursorView.h"
#include "kit/time/MyDtTime.h"

void CalendarHintController::Construct()
{
    OnTimerEnd.Add(this, &CalendarHintController::ShowCursor);
    _model->OnMonthSelected.Add(this, &CalendarHintController::Stop);
}

void CalendarHintController::StartTimer(double totalSeconds)
{
    Stop();
    _target = FindTarget();
    if (!_target)
        return;
    _input->OnTouchEvent.Add(this, &CalendarHintController::Stop);
    TimerController::StartTimer(totalSeconds);
}

Node* CalendarHintController::FindTarget() const
{
    const CalendarData& data = _model->Data();
    if (data.MonthInfo.IsAllVisibleLevelsComplete(data.SelectedMonth, _time->Now()))
        return _previousMonthButton->IsActive() ? _previousMonthButton.Get() : nullptr;
    const int day = _selector->SelectDay(data.SelectedMonth, data.MonthInfo);
    return day == 0 ? nullptr : &_days->GetItemByDay(day).GetNode();
}

// The hand is turned upside down, because it points at its target from above.
void CalendarHintController::ShowCursor()
{
    constexpr float fadeDuration = 1;
    constexpr float stepDuration = 1;
    constexpr float cursorMoveDeltaY = 40;
    constexpr int cursorCycles = 3;
    _cursor = _pool->GetFromPool<CursorView>(_target->WorldCenter() + Vec2{0, 128}, GetNode());
    _cursor->GetNode().SetRotation(180);
    Sequence sequence;
    _pointing = sequence.Append(_cursor->ShowView(fadeDuration))
                    .Append(_cursor->PlayAnimation(cursorMoveDeltaY, stepDuration, cursorCycles))
                    .Append(Tween::Fade(_cursor, 0, fadeDuration))
                    .OnComplete(this, &CalendarHintController::OnCursorHidden);
}

void CalendarHintController::OnCursorHidden()
{
    constexpr double replayTime = 6;
    StartTimer(replayTime);
}

void CalendarHintController::Stop()
{
    _input->OnTouchEvent.Remove(this, &CalendarHintController::Stop);
    StopTimer();
    _pointing.Kill();
    if (const auto cursor = std::exchange(_cursor, nullptr))
    {
        cursor->GetNode().SetRotation(0);
        cursor->GetNode().SetOpacity(1);
        _pool->ReturnToPool(*cursor);
    }
}
