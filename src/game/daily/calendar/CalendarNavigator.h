#pragma once

#include "base/dates/DateTime.h"
#include "base/events/Event.h"
#include "engine/nodes/Component.h"
#include "game/daily/calendar/CalendarLevelCompleteHandler.h"
#include "game/screens/navigation/NavBarFrameRouterController.h"

class CalendarDateSelector;
class CalendarModel;
class DailyLevelPlayerSettings;
class DailySessionCounterService;
class MyDtTime;
class SoundManager;
struct CalendarData;

// Switches between the months, and chooses the one that is shown when the calendar opens.
class CalendarNavigator : public Component, public INavBarStartListener, public INavBarActivateListener
{
public:
    // Adds the two arrows to the header of the sheet.
    static CalendarNavigator& AddTo(Node& sheet);
    void Construct(DailySessionCounterService& sessions);

    // Raised when the month has changed without the animation of a completed level. The bar then has to show at once
    // which chests are open.
    Event<> OnMonthChanged;

    void SetLevelCompleteHandler(CalendarLevelCompleteHandler& handler) { _levelCompleteHandler = handler; }
    Node& PreviousButton() const { return *_previous; }
    void ChangeMonth(DateTime month, bool instant);
    void UpdateMonth(int deltaMonth);

    void OnNavBarStart() override { ShowInitialMonth(); }
    void OnNavBarActivate() override;

private:
    void ShowInitialMonth();
    void UpdateState(const CalendarData* data);

    Ref<Node> _previous;
    Ref<Node> _next;
    Ref<CalendarLevelCompleteHandler> _levelCompleteHandler;
    Service<CalendarModel> _model;
    Service<const CalendarDateSelector> _selector;
    Service<DailyLevelPlayerSettings> _settings;
    Service<SoundManager> _sounds;
    Service<const MyDtTime> _time;
};
