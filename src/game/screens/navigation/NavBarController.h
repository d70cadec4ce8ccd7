#pragma once

#include "engine/controls/ScrollView.h"
#include "engine/tweens/Tween.h"
#include "game/screens/navigation/NavBarToggleController.h"
#include "game/screens/router/RouterObjectsManager.h"

class Clocks;
class InputController;
class IRemoteConfigOnLoadedListener;
class RemoteConfigService;
class SoftLaunchController;
class UnLockerController;

// The pages of the main menu, side by side, and the bar below that leads to them. A tap on a tab or a swipe brings a
// page into view.
class NavBarController : public Component,
                         public IBeginDrag,
                         public IEndDrag,
                         public IRouterStartListener,
                         public IRouterSetupListener,
                         public IRouterResetListener,
                         public IRouterBackListener
{
public:
    // The pages are empty at first. Their contents are built later, each below the node that Page returns.
    static NavBarController& Build(Node& parent);
    void Construct(std::vector<IRemoteConfigOnLoadedListener*> onLoadedListeners);

    Node& Page(NavBarMenuElementType type) const;
    // Null for a tab that the bar never has.
    NavBarToggleController* GetToggleByType(NavBarMenuElementType type) const;

    // Chooses a tab. Nothing happens when it is not there.
    void ToFrame(NavBarMenuElementType type);
    // Chooses the tab to which the player comes back from a level.
    void SetCurrentActiveFrameType(NavBarMenuElementType type) { ToFrame(type); }
    // Goes to the cove, if IsHomeAvailable.
    void OnHome();
    // The page in view, or the one that is on its way.
    NavBarMenuElementType GetCurrentActiveFrameType() const { return _current->Type(); }
    bool IsCurrentActiveFrameEqualsTo(NavBarMenuElementType type) const { return _current && _current->Type() == type; }

    // Whether home and the back key lead to the cove.
    bool IsHomeAvailable() const { return _isHomeAvailable; }
    void SetHomeAvailable(bool isAvailable) { _isHomeAvailable = isAvailable; }
    // For tutorials: turns off swiping, or every tab except one.
    void SetDragLocked(bool isLocked);
    void SetOnlyInteractableToggle(NavBarMenuElementType type);
    void SetAllTogglesInteractable();
    // A hidden bar lies behind the pages but keeps working.
    void SetButtonsVisible(bool areVisible);

    // Adds or removes a tab while the game runs. The page in view stays, unless it is the removed one.
    void InsertToggle(NavBarToggleController& toggle);
    void RemoveToggle(NavBarToggleController& toggle);

    void OnRouterStart() override;
    void OnSetup() override;
    void OnReset() override;
    void OnBack() override { OnHome(); }

    void OnResize() override { Rebuild(); }
    void OnBeginDrag(PointerEvent& event) override;
    void OnEndDrag(PointerEvent& event) override;

private:
    Task<> AwaitRemoteConfigFetch();
    void Initialize();
    void OnMechanicStatusChanged(SoftLaunchMechanicType type, bool isEnabled);
    void Arrange();
    void Rebuild();

    Task<> ShowPages();
    void UpdateVisibility();
    void OnSelect(NavBarToggleController* toggle);
    void OnSwapEnd();
    void ActivateFrame();

    // The position of the current page among the available ones, from 0 to 1.
    float CalculateNormalizedFramePosition() const;
    ScrollView& Scroll() const { return *Find<ScrollView>(); }

    Service<InputController> _input;
    Service<const Clocks> _clocks;
    Service<RemoteConfigService> _config;
    Service<SoftLaunchController> _gates;
    Service<UnLockerController> _unLockers;
    std::vector<IRemoteConfigOnLoadedListener*> _onLoadedListeners;

    Ref<Node> _bar;
    // All tabs, then those that are available now; both from left to right.
    std::vector<Ref<NavBarToggleController>> _toggles;
    std::vector<Ref<NavBarToggleController>> _activeToggles;
    Ref<NavBarToggleController> _current;
    // The page that came into view last.
    Ref<NavBarFrame> _lastActiveFrame;
    Tween _swap;
    bool _isInitialized = false;
    bool _isHomeAvailable = false;
    bool _isDragLocked = false;
    float _dragStart = 0;
};
