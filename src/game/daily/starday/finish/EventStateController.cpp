#include "game/daily/starday/finish/EventStateController.h"

#include "game/daily/CommonStateViews.h"
#include "game/daily/starday/DailyMechanicsController.h"
#include "game/daily/starday/finish/StarDayStateViews.h"
#include "kit/texts/LocalizationUtils.h"

EventStateController& EventStateController::AddTo(Node& playButton)
{
    auto& controller = playButton.Add<EventStateController>();
    Node& above = playButton.AddNode("DailyMechanic", {{0.5f, 1}, {0.5f, 1}, {0.5f, 0}, {0, 16}, {600, 80}});
    controller._dailyMechanicsMap = {
        {DailyMechanicType::None, {playButton.Add<CommonButtonView>()}},
        {DailyMechanicType::StarDay, {above.Add<StarDayEventStateView>(), playButton.Add<StarDayPlayButtonView>()}},
    };
    return controller;
}

void EventStateController::Construct(LocalizationUtils& texts)
{
    _mechanics->OnMechanicUpdated.Add(this, &EventStateController::SetupState);
    texts.OnLocaleChangedEvent.Add(this, &EventStateController::SetupState);
}

void EventStateController::Initialize()
{
    for (const auto& view : _dailyMechanicsMap.at(_current))
        view->Enter();
}

void EventStateController::SetupState()
{
    const DailyMechanicType type = _mechanics->CurrentMechanic();
    SwitchState(_mechanics->IsUnlock(type) ? type : DailyMechanicType::None);
}

void EventStateController::SwitchState(DailyMechanicType mechanicType)
{
    if (mechanicType == _current)
        return;
    for (const auto& view : _dailyMechanicsMap.at(std::exchange(_current, mechanicType)))
        view->Exit();
    for (const auto& view : _dailyMechanicsMap.at(_current))
        view->Enter();
}
