#pragma once

#include "engine/tweens/Sequence.h"
#include "game/screens/router/RouterObjectsManager.h"
#include "game/screens/RouterElementType.h"

class GameRouterController;

struct RouterViewConfig : Object
{
    float BaseShowDuration = 0.3f;
    float BaseHideDuration = 0.3f;
};

// The root of one of the two screens: fades it in and out.
class RouterView : public Component
{
public:
    // The node gets both components of a screen. Everything that shall listen is there by now.
    static RouterView& AddTo(Node& screen, RouterElementType type);

    explicit RouterView(RouterElementType type) : _type(type) {}
    void Construct(GameRouterController& router);

    Event<> OnViewShown;

    bool IsActive() const { return GetNode().IsActive(); }
    RouterObjectsManager& Objects() const { return *Find<RouterObjectsManager>(); }

    void InvokeCreateEvent() const { Objects().InvokeStartEvent(); }
    void OnBackRouterUnit() const { Objects().InvokeBackListeners(); }

    // The screen is active and set up inside the call; only its fading is left to the answer.
    Tween ShowRouterElement(bool isAnimated);
    Tween HideRouterElement(bool isAnimated);

private:
    void OnHidden();

    RouterElementType _type;
    Service<RouterViewConfig> _config;
};
