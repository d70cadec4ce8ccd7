#include "game/daily/calendar/actions/CalendarInteractionStateMachine.h"

#include "base/dates/DateTime.h"
#include "engine/tweens/Sequence.h"
#include "game/daily/calendar/actions/CalendarInteractionStates.h"
#include "game/daily/calendar/CalendarModel.h"
#include "kit/player/coins/HideableCoinsCountView.h"

void CalendarInteractionState::Enter(const CalendarData& data, bool animated)
{
    _data = &data;
    GetNode().SetActive(true);
    if (animated)
        PlayShowAnimation();
}

bool CalendarInteractionState::TryEnter(const CalendarData& data, bool animated)
{
    if (!CanEnter(data))
        return false;
    Enter(data, animated);
    return true;
}

DateTime CalendarInteractionState::SelectedDate() const
{
    return _data->GetSelectedDate();
}

// The button appears right where the player has tapped to leave the level. It ignores touches for a moment, so that
// another tap does not pay for something that they have not seen.
void CalendarInteractionState::PlayShowAnimation()
{
    constexpr float secondsToSee = 0.8f;
    GetNode().SetScale(0);
    GetNode().SetTouchable(false);
    Sequence()
        .Append(Tween::Scale(this, 1, 0.25f).SetEase(Ease::OutBack))
        .AppendInterval(secondsToSee)
        .AppendCallback(this, [](CalendarInteractionState& self) { self.GetNode().SetTouchable(true); });
}

CalendarInteractionStateMachine& CalendarInteractionStateMachine::Build(
    Node& parent, const Place& place, HideableCoinsCountView& coins)
{
    Node& node = parent.AddNode("DayActions", place);
    auto& machine = node.Add<CalendarInteractionStateMachine>();
    const Place panel = Place::Center(place.SizeDelta);
    // The first state that accepts a day wins. Free has to be first: the next two also accept today and days that are
    // paid for.
    machine._panels = {
        CalendarInteractionFreeState::Build(node, panel), CalendarInteractionVideoState::Build(node, panel),
        CalendarInteractionCoinsState::Build(node, panel, coins), CalendarInteractionTextState::Build(node, panel)};
    for (const auto& state : machine._panels)
        state->Exit();
    return machine;
}

void CalendarInteractionStateMachine::Construct(CalendarModel& model)
{
    model.OnChanged.Add(this, &CalendarInteractionStateMachine::OnCalendarChanged);
}

void CalendarInteractionStateMachine::UpdateState(const CalendarData& data, bool animated)
{
    ResetState();
    for (const auto& state : _panels)
        if (state->TryEnter(data, animated))
        {
            _current = state;
            return;
        }
}

void CalendarInteractionStateMachine::ResetState()
{
    if (const auto state = std::exchange(_current, nullptr))
        state->Exit();
}
