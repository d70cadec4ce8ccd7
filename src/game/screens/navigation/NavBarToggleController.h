#pragma once

#include "engine/controls/Toggle.h"
#include "game/screens/navigation/badges/INavBarToggleNotificationProvider.h"
#include "game/screens/navigation/NavBarFrame.h"
#include "game/screens/navigation/NavBarTabs.h"

class AppAnalytics;
class INavBarToggleTimerProvider;
class ISoftLaunchMechanicResolver;
class SoundManager;

// A tab of the navigation bar. Choosing it brings its page into view.
class NavBarToggleController : public Component, public IPointerClick
{
public:
    static NavBarToggleController& Build(Node& bar, const NavBarTab& tab, NavBarFrame& frame);

    NavBarToggleController(const NavBarTab& tab, NavBarFrame& frame) : _tab(tab), _frame(frame) {}
    void Construct(
        std::vector<ISoftLaunchMechanicResolver*> mechanics,
        std::vector<INavBarToggleNotificationProvider*> notifications, std::vector<INavBarToggleTimerProvider*> timers);

    // Makes the navigation bar bring the page into view.
    Event<NavBarToggleController*> OnSelect;
    // Raised after the tab was selected, by a tap or by the game.
    Event<> OnSelectedEvent;

    NavBarMenuElementType Type() const { return _tab.Type; }
    SoftLaunchMechanicType Gate() const { return _tab.Gate; }
    NavBarFrame& Frame() const { return *_frame; }
    // Whether its mechanic is on.
    bool IsEnabled() const;
    bool IsOn() const { return Find<Toggle>()->IsOn(); }
    // Nothing happens when the tab is chosen already.
    void Select() { Find<Toggle>()->SetOn(true); }
    void SetInteractable(bool isInteractable) { Find<Toggle>()->SetInteractable(isInteractable); }
    // Shows or hides the tab together with its page.
    void SetVisible(bool isVisible);

    void OnCreate() override;
    void OnEnable() override;
    void OnDisable() override;
    void OnPointerClick(PointerEvent& event) override;

private:
    void SetSelected(bool isSelected);

    const NavBarTab& _tab;
    Ref<NavBarFrame> _frame;
    Service<SoundManager> _sounds;
    Service<AppAnalytics> _analytics;
    std::vector<ISoftLaunchMechanicResolver*> _mechanics;
    INavBarToggleNotificationProvider* _notifications = nullptr;
    INavBarToggleTimerProvider* _timer = nullptr;
};
