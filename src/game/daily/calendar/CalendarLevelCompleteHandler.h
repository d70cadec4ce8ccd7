#pragma once

#include "engine/nodes/Component.h"
#include "game/daily/calendar/actions/CalendarInteractionStateMachine.h"
#include "game/daily/calendar/CalendarAnimator.h"
#include "game/daily/calendar/CalendarHintController.h"
#include "game/daily/calendar/days/CalendarDaysController.h"

class CalendarModel;
class CollectionsController;
class DailyLevelPlayerSettings;
class DialogsManager;

// Shows in the calendar, once, what the last daily level has brought.
class CalendarLevelCompleteHandler : public Component
{
public:
    CalendarLevelCompleteHandler(
        CalendarHintController& hint, CalendarInteractionStateMachine& actions, CalendarDaysController& days,
        CalendarAnimator& animator)
        : _hint(hint),
          _actions(actions),
          _days(days),
          _animator(animator)
    {
    }

    // False when there is nothing to show.
    bool TryCompleteLevel();

private:
    void OnLevelComplete(bool isCollectionCompleteNow);

    Ref<CalendarHintController> _hint;
    Ref<CalendarInteractionStateMachine> _actions;
    Ref<CalendarDaysController> _days;
    Ref<CalendarAnimator> _animator;
    Service<CalendarModel> _model;
    Service<DailyLevelPlayerSettings> _settings;
    Service<const CollectionsController> _collections;
    Service<DialogsManager> _dialogs;
};
