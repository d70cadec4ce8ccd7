#include "game/screens/router/GameRouterController.h"

#include "base/errors/Errors.h"
#include "game/analytics/AppAnalytics.h"
#include "kit/dialogs/DialogsManager.h"

#include <algorithm>

void GameRouterController::RegisterScreen(RouterView& view, RouterElementType type)
{
    const auto isSame = [type](const Screen& screen) { return screen.Type == type; };
    if (std::none_of(_screens.begin(), _screens.end(), isSame))
        _screens.push_back({type, view});
}

void GameRouterController::Initialize()
{
    // The start of the main menu may switch to the game level, which has to be ready by then.
    View(RouterElementType::GameLevel).InvokeCreateEvent();
    View(RouterElementType::GameLevel).HideRouterElement(false);
    View(RouterElementType::MainMenu).InvokeCreateEvent();
    View(RouterElementType::MainMenu).HideRouterElement(false);
    if (_current == RouterElementType::MainMenu)
        View(_current).ShowRouterElement(false);
}

void GameRouterController::Tick()
{
    if (_pointer.IsBackPressed())
        OnBackPressed();
}

void GameRouterController::OnBackPressed()
{
    if (!_isBackAvailable || _input.IsLocked())
        return;
    if (_dialogs.IsExistDialogs())
        return _dialogs.OnBack();
    for (const Screen& screen : _screens)
        if (screen.View->IsActive())
            return screen.View->OnBackRouterUnit();
}

Sequence GameRouterController::SwitchView(
    RouterElementType target, Callback<> onActiveViewHide, Callback<> onViewSwitched, bool isAnimated)
{
    Sequence sequence;
    if (target == _current)
        return sequence;
    _dialogs.CloseAllToasts();
    _previous = std::exchange(_current, target);
    _analytics.TrackChangeScreen(target);
    sequence.Append(View(_previous).HideRouterElement(isAnimated))
        .AppendCallback(std::move(onActiveViewHide))
        .Append(View(target).ShowRouterElement(isAnimated))
        .AppendCallback(this, &GameRouterController::OnSwitchEnd)
        .AppendCallback(std::move(onViewSwitched));
    _isBackAvailable = false;
    _input.Lock(*this);
    return sequence;
}

void GameRouterController::ReenterScreen()
{
    RouterView& view = View(_current);
    view.Objects().InvokeResetEvent();
    view.HideRouterElement(false);
    view.ShowRouterElement(false);
}

void GameRouterController::OnSwitchEnd()
{
    _isBackAvailable = true;
    _input.Unlock(*this);
}

RouterView& GameRouterController::View(RouterElementType type) const
{
    for (const Screen& screen : _screens)
        if (screen.Type == type)
            return *screen.View;
    throw MissingKey("no screen is registered for " + EnumName(type));
}
