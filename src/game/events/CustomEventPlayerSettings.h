#pragma once

#include "game/events/CustomEventType.h"
#include "kit/player/Saved.h"

class CustomEventPlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    CustomEventType CurrentCustomEvent() const { return ParseEnum<CustomEventType>(_currentEvent.Get()); }

private:
    Saved<std::string> _currentEvent{this, "_CustomEvent_CurrentEvent", "None"};
};
