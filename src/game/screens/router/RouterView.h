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
    // Adds a RouterObjectsManager and a RouterView. Call this last: only components that exist already become
    // listeners.
    static RouterView& AddTo(Node& screen, RouterElementType type);

    explicit RouterView(RouterElementType type) : _type(type) {}
    void Construct(GameRouterController& router);

    Event<> OnViewShown;

    bool IsActive() const { return GetNode().IsActive(); }
    RouterObjectsManager& Objects() const { return *Find<RouterObjectsManager>(); }

    void InvokeCreateEvent() const { Objects().InvokeStartEvent(); }
    void OnBackRouterUnit() const { Objects().InvokeBackListeners(); }

    // Activates and sets up the screen before it returns. The tween only fades the screen in.
    Tween ShowRouterElement(bool isAnimated);
    Tween HideRouterElement(bool isAnimated);

private:
    void OnHidden();

    RouterElementType _type;
    Service<RouterViewConfig> _config;
};
