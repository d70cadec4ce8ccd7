#pragma once

#include "base/events/Event.h"
#include "engine/nodes/Component.h"

// Asks for a tap before the splash screen goes. It is hidden until Setup is called, which nothing does on this
// platform.
class AwaitTapOnSplashScreen : public Component
{
public:
    static AwaitTapOnSplashScreen& Build(Node& parent);

    void Setup() { GetNode().SetActive(true); }
    Event<> OnScreenTap;

private:
    void OnTap();
};
