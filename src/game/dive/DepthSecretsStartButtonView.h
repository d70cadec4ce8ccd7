#pragma once

#include "base/events/Event.h"
#include "engine/nodes/Component.h"
#include "game/dive/DepthSecretsStartButtonViewState.h"
#include "game/levels/unlocking/ILockableElement.h"
#include "kit/config/gates/SoftLaunchMechanicType.h"

class DepthSecretsCheatService;
class DepthSecretsEnergyController;
class DepthSecretsEnergyRepository;
class DepthSecretsLocaleChangedHandler;
class DepthSecretsProgressService;
class DepthSecretsServicesInitializer;
class AppAnalytics;
class DialogsManager;
class GameElementTutorial;
class Image;
class LocalizationUtils;
class NavBarController;
class SoftLaunchController;

// Decides what the start button shows once the dive is unlocked.
class DepthSecretsStartButtonStateSelector : public Object
{
public:
    DepthSecretsStartButtonStateSelector(
        const DepthSecretsProgressService& progress, DepthSecretsEnergyRepository& energy,
        DepthSecretsEnergyController& timer, DepthSecretsServicesInitializer& initializer,
        DepthSecretsLocaleChangedHandler& locale, DepthSecretsCheatService& cheats);

    // Raised when the state may have changed.
    Event<> UpdateRequired;

    DepthSecretsStartButtonViewState GetState() const;

private:
    const DepthSecretsProgressService& _progress;
    const DepthSecretsEnergyRepository& _energy;
    const DepthSecretsEnergyController& _timer;
};

// The submarine beside the play button, with the energy on a chip. The tutorial for the dive is on its tab, not here.
class DepthSecretsStartButtonView : public Component, public ILockableElement
{
public:
    static DepthSecretsStartButtonView& Build(Node& menu);

    void Construct();

    bool IsUnlocked() const { return _isUnlocked; }
    int UnlockedLevelId() const { return _unlockedLevelId; }
    DepthSecretsStartButtonViewState CurrentState() const { return _state; }

    bool ShowTutorial(const Callback<bool>& onTutorialConfirm) override;
    void ResetTutorial() override;
    void OnConfirmTutorial();
    void ShowLocked(int unLockLevelId) override;
    void Unlock() override;
    void LockBack(int) override { _container->SetActive(false); }
    void UpdateState();
    // Hides the button completely while the gate of the dive is closed.
    void Disable();
    void Enable();

private:
    void ChangeState(DepthSecretsStartButtonViewState state);

    Ref<Node> _container;
    Ref<Node> _button;
    Ref<Node> _chip;
    Ref<Image> _stateIcon;
    Ref<GameElementTutorial> _tutorial;
    Callback<bool> _onTutorialConfirm;
    Service<DepthSecretsStartButtonStateSelector> _selector;
    DepthSecretsStartButtonViewState _state = DepthSecretsStartButtonViewState::Blocked;
    int _unlockedLevelId = 0;
    bool _canBeUnlocked = true;
    bool _isUnlocked = false;
};

// Handles taps on the start button: opens the map, or tells the player at which level it will open.
class DepthSecretsButtonController : public Component
{
public:
    void Construct();

    void StartCrossword();

private:
    DepthSecretsStartButtonView& View() const { return *Find<DepthSecretsStartButtonView>(); }
    void ButtonStatusChange(SoftLaunchMechanicType type, bool isEnabled);
    void EnableButton();
    void SwitchToSelectLevelScreen();
    void CancelStartCrossword();
    DepthSecretsStartButtonViewState GetAnalyticState() const;

    Service<NavBarController> _navBar;
    Service<DialogsManager> _dialogs;
    Service<SoftLaunchController> _gates;
    Service<DepthSecretsServicesInitializer> _initializer;
    Service<const LocalizationUtils> _texts;
    Service<AppAnalytics> _analytics;
    // Only the first accepted press is reported.
    bool _isButtonClicked = false;
};
