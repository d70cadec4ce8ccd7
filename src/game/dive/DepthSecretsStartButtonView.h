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

// What the open start button shows.
class DepthSecretsStartButtonStateSelector : public Object
{
public:
    DepthSecretsStartButtonStateSelector(
        const DepthSecretsProgressService& progress, DepthSecretsEnergyRepository& energy,
        DepthSecretsEnergyController& timer, DepthSecretsServicesInitializer& initializer,
        DepthSecretsLocaleChangedHandler& locale, DepthSecretsCheatService& cheats);

    // The state may be another one now.
    Event<> UpdateRequired;

    DepthSecretsStartButtonViewState GetState() const;

private:
    const DepthSecretsProgressService& _progress;
    const DepthSecretsEnergyRepository& _energy;
    const DepthSecretsEnergyController& _timer;
};

// The submarine beside the play button, with the energy as its chip. Its tab has the tutorial.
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
    // Behind a closed gate nothing shows it.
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

// A press of the start button leads to the map, or tells when it will.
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
