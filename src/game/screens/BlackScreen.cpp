#include "game/screens/BlackScreen.h"

#include "engine/input/TouchArea.h"
#include "engine/tweens/Tweens.h"
#include "game/screens/router/GameRouterController.h"
#include "kit/effects/CrossFade.h"
#include "kit/widgets/Shapes.h"

#include <algorithm>

namespace
{
constexpr float PreviousScreenSeconds = 0.3f;
constexpr int AboveBlackScreen = 2;
}

BlackScreen& BlackScreen::Build(Node& parent)
{
    Node& root = parent.AddNode("BlackScreen");
    root.SetLayer(Layer::Tutorial);
    auto& screen = root.Add<BlackScreen>();
    screen._blocker = AddColorRect(root, Place::Fill(), Colors::Navy.WithAlpha(0.7f)).GetNode();
    screen._blocker->Add<TouchArea>();
    screen._blocker->SetActive(false);
    return screen;
}

void BlackScreen::ShowBlackScreen(Callback<> onLockerClick)
{
    ++_requests;
    _onLockerClick = std::move(onLockerClick);
    _router->SetBackAvailable(false);
    // A screen is set up while the previous one still fades out. The dimming waits for that, so that only the new
    // screen gets dark.
    const RouterElementType previous = _router->PreviousRouterElement();
    const bool isPreviousVisible =
        previous != _router->CurrentRouterElement() && _router->IsRouterElementActive(previous);
    FadeIn(*_blocker).SetDelay(isPreviousVisible ? PreviousScreenSeconds : 0);
}

void BlackScreen::HideBlackScreen()
{
    if (_requests == 0 || --_requests > 0)
        return;
    _onLockerClick = {};
    _router->SetBackAvailable(true);
    FadeOut(*_blocker);
}

void BlackScreen::AddTutorialObject(Node& node)
{
    const auto lifted = std::ranges::find_if(_lifted, [&](const Lifted& other) { return other.Target == &node; });
    if (lifted != _lifted.end())
    {
        lifted->IsLeaving = false;
        return;
    }
    _lifted.push_back({node, node.OwnLayer()});
    node.SetLayer(Layer::Tutorial, AboveBlackScreen);
}

void BlackScreen::RemoveTutorialObject(Node& node)
{
    for (Lifted& lifted : _lifted)
        if (lifted.Target == &node)
            lifted.IsLeaving = true;
}

void BlackScreen::OnLateUpdate()
{
    const bool isGettingBright = !IsShown() && _blocker->IsActive();
    if (isGettingBright)
        return;
    const auto putBack = [](const Lifted& lifted)
    {
        if (lifted.IsLeaving && lifted.Target)
            lifted.OwnLayer ? lifted.Target->SetLayer(lifted.OwnLayer->Id, lifted.OwnLayer->Order)
                            : lifted.Target->ClearLayer();
        return lifted.IsLeaving;
    };
    std::erase_if(_lifted, putBack);
}

// Calls a copy, because the callback may end the tutorial and start the next one, which replaces _onLockerClick.
void BlackScreen::Click()
{
    const Callback<> onLockerClick = _onLockerClick;
    onLockerClick();
}

// A touch that begins during the fade is ignored: it was meant for something else, and many tips appear only once.
void BlackScreen::OnBeforeDrag(PointerEvent&)
{
    _isTouchHandled = Tweens::IsAnyPlaying(*_blocker);
}

// Each touch counts only once, or the end of a swipe would skip the tip that its beginning has opened.
void BlackScreen::HandleTouch()
{
    if (!std::exchange(_isTouchHandled, true))
        Click();
}
