#pragma once

#include "base/events/Callback.h"
#include "engine/input/PointerEvent.h"

class GameRouterController;

// Dims the screen around whatever a tutorial points at, and catches all other touches. Several callers may show it at
// the same time.
class BlackScreen : public Component, public IPointerClick, public IBeginDrag
{
public:
    static BlackScreen& Build(Node& parent);

    // The back key is off until every caller has hidden the screen. Only the newest callback is called for taps. A
    // swipe counts as soon as it begins: if the callback hides the screen, the wheel below gets the rest of it.
    void ShowBlackScreen(Callback<> onLockerClick = {});
    // Harmless while nothing is shown.
    void HideBlackScreen();
    bool IsShown() const { return _requests > 0; }

    // Lets a node be seen and touched above the dimmed screen, where it is. A second call changes nothing.
    void AddTutorialObject(Node& node);
    // Lets the node go back into its own layer. That waits while the screen gets bright, or the node would get dark for
    // a moment. Does nothing for a node that was not added.
    void RemoveTutorialObject(Node& node);

    // Does what a tap on the dimmed screen does.
    void Click();
    void OnLateUpdate() override;
    void OnBeforeDrag(PointerEvent&) override;
    void OnBeginDrag(PointerEvent&) override { HandleTouch(); }
    void OnPointerClick(PointerEvent&) override { HandleTouch(); }

private:
    void HandleTouch();

    struct Lifted
    {
        Ref<Node> Target;
        std::optional<Node::LayerPlace> OwnLayer;
        bool IsLeaving = false;
    };

    std::vector<Lifted> _lifted;
    Service<GameRouterController> _router;
    Ref<Node> _blocker;
    Callback<> _onLockerClick;
    int _requests = 0;
    bool _isTouchHandled = false;
};
