#pragma once

#include "base/events/Callback.h"
#include "engine/input/PointerEvent.h"

class ColorRect;
class GameRouterController;

// Dims the screen behind whatever a tutorial points at, and takes every touch beside it. Several may hold it at once.
class BlackScreen : public Component, public IPointerClick, public IBeginDrag
{
public:
    static BlackScreen& Build(Node& parent);

    // Until the last one hides it the back key is off. The newest callback hears each tap. A swipe counts as one
    // as soon as it begins: who hides the screen then gives the wheel below its word.
    void ShowBlackScreen(Callback<> onLockerClick = {});
    // Harmless while nothing is shown.
    void HideBlackScreen();
    bool IsShown() const { return _requests > 0; }

    // Lets a node be seen and touched above the dimmed screen, where it is. A second call changes nothing.
    void AddTutorialObject(Node& node);
    // Back into its own layer; harmless for one that was not lifted.
    void RemoveTutorialObject(Node& node);

    // What a tap on it does.
    void Click();
    void OnBeforeDrag(PointerEvent&) override { _isTouchCounted = false; }
    void OnBeginDrag(PointerEvent&) override { CountTouch(); }
    void OnPointerClick(PointerEvent&) override { CountTouch(); }

private:
    void CountTouch();

    struct Lifted
    {
        Ref<Node> What;
        std::optional<Node::LayerPlace> OwnLayer;
    };

    std::vector<Lifted> _lifted;
    Service<GameRouterController> _router;
    Ref<ColorRect> _blocker;
    Callback<> _onLockerClick;
    int _requests = 0;
    bool _isTouchCounted = false;
};
