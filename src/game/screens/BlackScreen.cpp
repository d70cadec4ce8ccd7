#include "game/screens/BlackScreen.h"

#include "engine/input/TouchArea.h"
#include "engine/tweens/Tweens.h"
#include "game/screens/router/GameRouterController.h"
#include "kit/widgets/Shapes.h"

#include <algorithm>

namespace
{
constexpr float ShownAlpha = 0.7f;
constexpr float FadeSeconds = 0.3f;
constexpr int AboveBlackScreen = 2;
}

BlackScreen& BlackScreen::Build(Node& parent)
{
    Node& root = parent.AddNode("BlackScreen");
    root.SetLayer(Layer::Tutorial);
    auto& screen = root.Add<BlackScreen>();
    ColorRect& blocker = AddColor(root, Place::Fill(), Colors::Navy.WithAlpha(0));
    blocker.GetNode().Add<TouchArea>();
    blocker.GetNode().SetActive(false);
    screen._blocker = blocker;
    return screen;
}

void BlackScreen::ShowBlackScreen(Callback<> onLockerClick)
{
    ++_requests;
    _onLockerClick = std::move(onLockerClick);
    _router->SetBackAvailable(false);
    Tweens::Kill(*_blocker);
    _blocker->GetNode().SetActive(true);
    _blocker->GetNode().SetTouchable(true);
    // A screen is set up while the last one still fades. The dark comes with the screen that it belongs to.
    const RouterElementType last = _router->PreviousRouterElement();
    const bool isLastSeen = last != _router->CurrentRouterElement() && _router->IsRouterElementActive(last);
    Tween::Alpha(_blocker, ShownAlpha, FadeSeconds).SetDelay(isLastSeen ? FadeSeconds : 0);
}

void BlackScreen::HideBlackScreen()
{
    if (_requests == 0 || --_requests > 0)
        return;
    _onLockerClick = {};
    _router->SetBackAvailable(true);
    Tweens::Kill(*_blocker);
    // Nobody has to wait for the light.
    _blocker->GetNode().SetTouchable(false);
    Tween::Alpha(_blocker, 0, FadeSeconds)
        .OnComplete(this, [](BlackScreen& self) { self._blocker->GetNode().SetActive(false); });
}

void BlackScreen::AddTutorialObject(Node& node)
{
    if (std::ranges::any_of(_lifted, [&](const Lifted& lifted) { return lifted.What == &node; }))
        return;
    _lifted.push_back({node, node.OwnLayer()});
    node.SetLayer(Layer::Tutorial, AboveBlackScreen);
}

void BlackScreen::RemoveTutorialObject(Node& node)
{
    const auto lifted = std::ranges::find_if(_lifted, [&](const Lifted& other) { return other.What == &node; });
    if (lifted == _lifted.end())
        return;
    if (lifted->OwnLayer)
        node.SetLayer(lifted->OwnLayer->Id, lifted->OwnLayer->Order);
    else
        node.ClearLayer();
    _lifted.erase(lifted);
}

// The callback may end the tutorial and let the next one begin.
void BlackScreen::Click()
{
    const Callback<> onLockerClick = _onLockerClick;
    onLockerClick();
}

// The end of a swipe must not skip the tip that its beginning has brought. Nor does a tap that was meant for something
// else, while it still gets dark: many tips come only once.
void BlackScreen::CountTouch()
{
    if (!Tweens::IsAnyPlaying(*_blocker) && !std::exchange(_isTouchCounted, true))
        Click();
}
