#pragma once

#include "base/container/Container.h"
#include "engine/input/PointerInput.h"
#include "game/screens/router/RouterView.h"
#include "kit/dialogs/DialogSurroundings.h"

class AppAnalytics;
class DialogsManager;

// Shows one of the two screens, the main menu or the game level, and passes the back key to the dialog or screen in
// front.
class GameRouterController : public Object, public IInitializable, public ITickable, public IDialogsScreen
{
public:
    GameRouterController(
        PointerInput& pointer, InputController& input, AppAnalytics& analytics, DialogsManager& dialogs)
        : _pointer(pointer),
          _input(input),
          _analytics(analytics),
          _dialogs(dialogs)
    {
    }

    // The first view of a type counts.
    void RegisterScreen(RouterView& view, RouterElementType type);

    void Initialize() override;
    void Tick() override;
    void OnBackPressed();

    // Sets up the target screen before it returns. The sequence plays by itself and must not be killed; it calls both
    // callbacks. Does nothing if the target is already shown.
    Sequence SwitchView(
        RouterElementType target, Callback<> onActiveViewHide = {}, Callback<> onViewSwitched = {},
        bool isAnimated = true);
    Sequence SwitchToPreviousView(
        Callback<> onActiveViewHide = {}, Callback<> onViewSwitched = {}, bool isAnimated = true)
    {
        return SwitchView(_previous, std::move(onActiveViewHide), std::move(onViewSwitched), isAnimated);
    }

    // As if the player had gone away and come back.
    void ReenterScreen();

    // Hides the screen while a dialog covers it completely.
    void SetCurrentRouterElementVisible(bool isVisible) { View(_current).GetNode().SetActive(isVisible); }
    // Current is always active.
    bool IsRouterElementActive(RouterElementType type) const
    {
        return type == RouterElementType::Current || View(type).IsActive();
    }
    bool IsBannerAvailable() const override { return IsRouterElementActive(RouterElementType::GameLevel); }

    RouterElementType CurrentRouterElement() const { return _current; }
    RouterElementType PreviousRouterElement() const { return _previous; }

    // Switched off while the player must not leave with the back key.
    bool IsBackAvailable() const { return _isBackAvailable; }
    void SetBackAvailable(bool isAvailable) { _isBackAvailable = isAvailable; }

private:
    struct Screen
    {
        RouterElementType Type;
        Ref<RouterView> View;
    };

    RouterView& View(RouterElementType type) const;
    void OnSwitchEnd();

    PointerInput& _pointer;
    InputController& _input;
    AppAnalytics& _analytics;
    DialogsManager& _dialogs;
    std::vector<Screen> _screens;
    RouterElementType _previous = RouterElementType::MainMenu;
    RouterElementType _current = RouterElementType::MainMenu;
    bool _isBackAvailable = true;
};
