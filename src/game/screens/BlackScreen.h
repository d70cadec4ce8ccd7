#pragma once

#include "base/events/Callback.h"
#include "engine/nodes/Component.h"

class ColorRect;
class GameRouterController;

// Dims the screen behind whatever a tutorial points at, and takes every touch beside it. Several may hold it at once.
class BlackScreen : public Component
{
public:
    static BlackScreen& Build(Node& parent);
    void Construct(GameRouterController& router) { _router = &router; }

    // Until the last one hides it the back key is off. The newest callback hears the taps.
    void ShowBlackScreen(Callback<> onLockerClick = {});
    // Harmless while nothing is shown.
    void HideBlackScreen();

private:
    void OnClick();

    GameRouterController* _router = nullptr;
    Ref<ColorRect> _blocker;
    Callback<> _onLockerClick;
    int _requests = 0;
};
