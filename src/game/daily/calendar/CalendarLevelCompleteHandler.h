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
    void Construct(
        CalendarModel& model, DailyLevelPlayerSettings& settings, const CollectionsController& collections,
        DialogsManager& dialogs);

    // False when there is nothing to show.
    bool TryCompleteLevel();

private:
    void OnLevelComplete(bool isCollectionCompleteNow);

    Ref<CalendarHintController> _hint;
    Ref<CalendarInteractionStateMachine> _actions;
    Ref<CalendarDaysController> _days;
    Ref<CalendarAnimator> _animator;
    CalendarModel* _model = nullptr;
    DailyLevelPlayerSettings* _settings = nullptr;
    const CollectionsController* _collections = nullptr;
    DialogsManager* _dialogs = nullptr;
};
