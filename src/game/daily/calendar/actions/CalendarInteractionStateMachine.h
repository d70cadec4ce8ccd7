#pragma once

#include "base/dates/DateTime.h"
#include "engine/nodes/Component.h"

class CalendarModel;
class HideableCoinsCountView;
struct CalendarData;

// Something that the player can do with the selected day. Its node is only visible while it is on offer.
class CalendarInteractionState : public Component
{
public:
    virtual bool CanEnter(const CalendarData&) const { return true; }
    virtual void Enter(const CalendarData& data, bool animated);
    virtual void Exit() { GetNode().SetActive(false); }
    bool TryEnter(const CalendarData& data, bool animated);

protected:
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
    // Hides the current action.
    void ResetState();

private:
    void OnCalendarChanged(const CalendarData* data) { UpdateState(*data, false); }

    std::vector<Ref<CalendarInteractionState>> _panels;
    Ref<CalendarInteractionState> _current;
};
