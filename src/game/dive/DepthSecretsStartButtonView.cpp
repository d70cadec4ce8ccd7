#include "game/dive/DepthSecretsStartButtonView.h"

#include "game/analytics/AppAnalytics.h"
#include "game/dive/energy/DepthSecretsEnergyController.h"
#include "game/dive/energy/DepthSecretsEnergyRepository.h"
#include "game/dive/energy/DepthSecretsEnergyViewBase.h"
#include "game/dive/progress/DepthSecretsServicesInitializer.h"
#include "game/levels/unlocking/ElementUnLocker.h"
#include "game/screens/navigation/NavBarController.h"
#include "game/tutorials/GameElementTutorial.h"
#include "kit/config/gates/SoftLaunchController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/texts/LocalizationUtils.h"
#include "kit/widgets/controls/ButtonLook.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/panels/Chips.h"
#include "kit/widgets/Shapes.h"

DepthSecretsStartButtonStateSelector::DepthSecretsStartButtonStateSelector(
    const DepthSecretsProgressService& progress, DepthSecretsEnergyRepository& energy,
    DepthSecretsEnergyController& timer, DepthSecretsServicesInitializer& initializer,
    DepthSecretsLocaleChangedHandler& locale, DepthSecretsCheatService& cheats)
    : _progress(progress),
      _energy(energy),
      _timer(timer)
{
    const auto update = [](DepthSecretsStartButtonStateSelector& self) { self.UpdateRequired(); };
    energy.EnergyChanged.Add(this, update);
    for (Event<>* event :
         {&energy.Restored, &timer.Initialized, &initializer.OnInitializedEvent, &locale.DataChanged,
          &cheats.LevelSetCheated})
        event->Add(this, update);
}

DepthSecretsStartButtonViewState DepthSecretsStartButtonStateSelector::GetState() const
{
    using enum DepthSecretsStartButtonViewState;
    if (_progress.IsGameModeCompleted())
        return Completed;
    return _timer.IsInitialized() && !_energy.IsRestored() ? EnergyRestoring : Active;
}

DepthSecretsStartButtonView& DepthSecretsStartButtonView::Build(Node& menu)
{
    Node& node = menu.AddNode("DiveStart", Place::Bottom({128, 128}, 324, 388));
    auto& view = node.Add<DepthSecretsStartButtonView>();
    view._container = node.AddNode("Container");
    view._container->SetActive(false);

    Button& button = AddRoundButton(*view._container, Place::Center({128, 128}), "icons/dive");
    button.OnClick.Add(&node.Add<DepthSecretsButtonController>(), &DepthSecretsButtonController::StartCrossword);
    view._button = button.GetNode();
    view._button->SetName("DiveStartButton");
    view._stateIcon = AddImage(*view._container, Place::TopRight({52, 52}, -8, -8), "");

    view._chip = AddChip(*view._button, Place::Center({}, {0, -ChipBelowMiddle}), ChipKind::White, "0", "icons/energy")
                     .GetNode();
    Node& icon = view._chip->Children().front()->FindInSubtree<Image>()->GetNode();
    view._chip->Add<DepthSecretsEnergyViewBase>(
        view._chip->FindInSubtree<Label>()->GetNode().Add<DepthSecretsEnergyTextView>(false),
        icon.Add<DepthSecretsEnergyIconView>());
    DepthSecretsEnergyTimerView::Build(
        view._chip->AddNode("Timer"), Place::Top({160, 52}, -180), DepthSecretsTimerPlacement::MainMenu);

    view._tutorial = GameElementTutorial::AddTo(node, node.Position().X, "NavBar.Dive.Tutorial");
    node.Add<ElementUnLocker>(UnLockElementType::DepthSecrets, view, UnLockerUpdateEvent::OnMainMenuEnable);
    return view;
}

void DepthSecretsStartButtonView::Construct()
{
    _selector->UpdateRequired.Add(this, &DepthSecretsStartButtonView::UpdateState);
}

bool DepthSecretsStartButtonView::ShowTutorial(const Callback<bool>& onTutorialConfirm)
{
    if (!_container->IsActive())
        return false;
    _onTutorialConfirm = onTutorialConfirm;
    _tutorial->ShowTutorial();
    return true;
}

void DepthSecretsStartButtonView::ResetTutorial()
{
    if (std::exchange(_onTutorialConfirm, {}))
        _tutorial->HideTutorial();
}

void DepthSecretsStartButtonView::OnConfirmTutorial()
{
    const Callback<bool> confirm = _onTutorialConfirm;
    ResetTutorial();
    confirm(true);
}

void DepthSecretsStartButtonView::Enable()
{
    _canBeUnlocked = true;
    _container->SetActive(true);
}

void DepthSecretsStartButtonView::ShowLocked(int unLockLevelId)
{
    _unlockedLevelId = unLockLevelId;
    _isUnlocked = false;
    ChangeState(DepthSecretsStartButtonViewState::Blocked);
    _container->SetActive(_canBeUnlocked);
}

void DepthSecretsStartButtonView::Unlock()
{
    _isUnlocked = true;
    UpdateState();
    _container->SetActive(_canBeUnlocked);
}

void DepthSecretsStartButtonView::UpdateState()
{
    if (_isUnlocked)
        ChangeState(_selector->GetState());
}

void DepthSecretsStartButtonView::Disable()
{
    _canBeUnlocked = false;
    _container->SetActive(false);
}

void DepthSecretsStartButtonView::ChangeState(DepthSecretsStartButtonViewState state)
{
    using enum DepthSecretsStartButtonViewState;
    _state = state;
    _button->Find<ButtonLook>()->SetLooksDisabled(state == Blocked);
    _chip->SetActive(state == Active || state == EnergyRestoring);
    _stateIcon->SetPicture(state == Blocked ? "map/lock-mark" : state == Completed ? "map/node-done" : "");
}

void DepthSecretsButtonController::Construct()
{
    _gates->MechanicStatusChangedEvent.Add(this, &DepthSecretsButtonController::ButtonStatusChange);
    _initializer->OnInitializedEvent.Add(this, &DepthSecretsButtonController::EnableButton);
}

void DepthSecretsButtonController::ButtonStatusChange(SoftLaunchMechanicType type, bool isEnabled)
{
    if (type == SoftLaunchMechanicType::Crossword && !isEnabled)
        View().Disable();
}

// A restore sets up the dive even while its gate is closed. The button has to stay hidden then.
void DepthSecretsButtonController::EnableButton()
{
    if (View().IsUnlocked() && _gates->IsUnlocked(SoftLaunchMechanicType::Crossword))
        View().Enable();
}

void DepthSecretsButtonController::StartCrossword()
{
    if (!_initializer->IsInitialized())
        return;
    View().OnConfirmTutorial();
    if (!View().IsUnlocked())
        return CancelStartCrossword();
    SwitchToSelectLevelScreen();
}

void DepthSecretsButtonController::SwitchToSelectLevelScreen()
{
    if (!std::exchange(_isButtonClicked, true))
        _analytics->TrackDepthSecretsStartScreenClick(GetAnalyticState());
    _navBar->ToFrame(NavBarMenuElementType::Dive);
}

void DepthSecretsButtonController::CancelStartCrossword()
{
    _analytics->TrackLockedButtonClick(UnLockElementType::DepthSecrets);
    _analytics->TrackDepthSecretsStartScreenClick(DepthSecretsStartButtonViewState::Blocked);
    // Players count from 1, as on the locked page.
    _dialogs->ShowNotification(DialogNotificationScreen::MainMenuScreen)
        .SetupDialog(
            _texts->LocalizedString("Dialog.Notification.Crossword.NotAvailable", View().UnlockedLevelId() + 1));
}

DepthSecretsStartButtonViewState DepthSecretsButtonController::GetAnalyticState() const
{
    const DepthSecretsStartButtonViewState state = View().CurrentState();
    return state == DepthSecretsStartButtonViewState::Completed ? DepthSecretsStartButtonViewState::Active : state;
}
