#pragma once

#include "engine/nodes/Component.h"
#include "game/daily/DailyMechanicType.h"
#include "game/daily/IEventStateView.h"

class DailyMechanicsController;
class LocalizationUtils;

// Gives the final screen of main levels the look of the day's bonus rule.
class EventStateController : public Component
{
public:
    using StateViews = std::vector<Ref<IEventStateView>>;

    // Everything is attached to the button that continues, so that it appears and disappears with the button.
    static EventStateController& AddTo(Node& playButton);
    void Construct(LocalizationUtils& texts);

    // Begins with the look of an ordinary day.
    void Initialize();
    // A rule that the player has not unlocked does not show.
    void SetupState();

private:
    void SwitchState(DailyMechanicType mechanicType);

    Service<DailyMechanicsController> _mechanics;
    std::map<DailyMechanicType, StateViews> _dailyMechanicsMap;
    DailyMechanicType _current = DailyMechanicType::None;
};
