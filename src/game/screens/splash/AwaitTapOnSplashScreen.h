#pragma once

#include "base/events/Event.h"
#include "engine/nodes/Component.h"

// Asks for a tap before the first picture goes. It is hidden unless somebody sets it up; the start of the game on this
// platform goes on by itself.
class AwaitTapOnSplashScreen : public Component
{
public:
    static AwaitTapOnSplashScreen& Build(Node& parent);

    void Setup() { GetNode().SetActive(true); }
    Event<> OnScreenTap;

private:
    void OnTap();
};
