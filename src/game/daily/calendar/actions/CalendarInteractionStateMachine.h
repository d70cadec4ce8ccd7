#pragma once

#include "base/dates/DateTime.h"
#include "engine/nodes/Component.h"

class CalendarModel;
class HideableCoinsCountView;
struct CalendarData;

// What the player can do with a day; its node is seen while that day is chosen.
class CalendarInteractionState : public Component
{
public:
    virtual bool CanEnter(const CalendarData&) const { return true; }
    virtual void Enter(const CalendarData& data, bool animated);
    virtual void Exit() { GetNode().SetActive(false); }
    bool TryEnter(const CalendarData& data, bool animated);

protected:
    // The day that is chosen now.
    DateTime SelectedDate() const;

private:
    void PlayShowAnimation();

    const CalendarData* _data = nullptr;
};

// Shows below the calendar the first action that suits the chosen day.
class CalendarInteractionStateMachine : public Component
{
public:
    static CalendarInteractionStateMachine& Build(Node& parent, const Place& place, HideableCoinsCountView& coins);
    void Construct(CalendarModel& model);

    void UpdateState(const CalendarData& data, bool animated);
    // None is shown.
    void ResetState();

private:
    void OnCalendarChanged(const CalendarData* data) { UpdateState(*data, false); }

    std::vector<Ref<CalendarInteractionState>> _panels;
    Ref<CalendarInteractionState> _current;
};
