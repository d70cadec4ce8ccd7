#pragma once

#include "engine/tweens/Tween.h"
#include "game/daily/calendar/days/CalendarDaysController.h"
#include "game/screens/navigation/NavBarFrameRouterController.h"
#include "kit/time/timers/TimerController.h"

class CalendarDateSelector;
class CalendarModel;
class CursorView;
class InputController;
class MyDtTime;
class UIElementsPool;

// If the player does nothing after a level, a hand points at the next day to play, or at the button for the previous
// month.
class CalendarHintController : public TimerController, public INavBarHideListener, public INavBarResetListener
{
public:
    CalendarHintController(CalendarDaysController& days, Node& previousMonthButton)
        : _days(days),
          _previousMonthButton(previousMonthButton)
    {
    }
    void Construct();

    void StartTimer(double totalSeconds) override;
    void OnNavBarHide() override { Stop(); }
    void OnNavBarReset() override { Stop(); }

private:
    Node* FindTarget() const;
    void ShowCursor();
    void OnCursorHidden();
    void Stop();

    Ref<CalendarDaysController> _days;
    Ref<Node> _previousMonthButton;
    Ref<Node> _target;
    Ref<CursorView> _cursor;
    Tween _pointing;
    Service<CalendarModel> _model;
    Service<const CalendarDateSelector> _selector;
    Service<UIElementsPool> _pool;
    Service<InputController> _input;
    Service<const MyDtTime> _time;
};
