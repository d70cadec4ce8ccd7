#include "game/events/buttons/ScheduleEventsButtonController.h"

#include "engine/layout/LineGroup.h"
#include "game/events/buttons/EventMachineSpoilersProvider.h"
#include "game/events/buttons/ScheduleEventsButtonAnimator.h"
#include "game/events/machine/EventMachineController.h"
#include "game/events/machine/EventMechanicsConfigSet.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/config/gates/SoftLaunchController.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/panels/Chips.h"

void ScheduleEventsButtonController::Construct(SoftLaunchController& gates, GlobalEventManager& events)
{
    using Self = ScheduleEventsButtonController;
    _eventMachineController->Initialized.Add(this, &Self::UpdateButtons);
    _eventMachineController->EventChanged.Add(this, &Self::OnEventChanged);
    gates.MechanicStatusChangedEvent.Add(this, &Self::UpdateButtons);
    events.OnAppPause.Add(this, [](Self& self, bool isPaused) { isPaused ? void() : self.UpdateButtons(); });
    events.OnAppFocus.Add(this, [](Self& self, bool hasFocus) { hasFocus ? self.UpdateButtons() : void(); });
}

void ScheduleEventsButtonController::OnSetup()
{
    _isSetUp = true;
    UpdateButtons();
}

void ScheduleEventsButtonController::OnReset()
{
    _isSetUp = false;
    for (const auto& button : _buttons)
        button->GetNode().SetActive(false);
}

void ScheduleEventsButtonController::UpdateButtons()
{
    for (const auto& button : _buttons)
    {
        const int level = _configSet->GetModel(button->MechanicType()).MinUnlockedLevelId;
        const bool isUnlocked = IsEventUnlocked(*button);
        std::optional<EventMachineMechanicType> teased;
        if (!isUnlocked && _showLockedEvents)
            teased = _eventMachineSpoilersProvider->TryGetLockedEvent(button->MechanicType(), level);

        if (isUnlocked)
        {
            button->ShowUnlocked();
            _activeButtonView = button;
        }
        else if (teased)
            button->ShowLocked(*teased, level);
        button->GetNode().SetActive(isUnlocked || teased);
    }
}

bool ScheduleEventsButtonController::HasFinalScreenAction() const
{
    return _activeButtonView && _activeButtonView->HasFinalScreenAction();
}

Task<> ScheduleEventsButtonController::DoFinalScreenAction()
{
    return HasFinalScreenAction() ? _activeButtonView->DoFinalScreenAction() : Task<>::From();
}

bool ScheduleEventsButtonController::IsEventUnlocked(const BaseEventScheduleButtonView& button) const
{
    const BaseScheduleEventController* controller = _eventMachineController->Controller(button.MechanicType());
    if (!controller || !_configSet->IsEventMechanicUnlocked(button.MechanicType()) || !button.CanBeShown())
        return false;
    return !controller->IsFinished() && (!controller->IsFinalized() || button.IsShowAfterEventExpiration());
}

// Hides the button of an event as soon as the event is over for the player.
void ScheduleEventsButtonController::OnEventChanged(const EventMachineEvent& event)
{
    if (_isSetUp && (event.IsExpired() || event.EventState == EventMachineEventState::End))
        UpdateButtons();
}

MenuButton MenuEventButtons::AddParts(std::string icon)
{
    return Find<MenuColumns>()->AddMenuButton(MenuPlace::Event, std::move(icon), "");
}

LevelEventButtons& LevelEventButtons::Build(Node& strip)
{
    Node& node = strip.Parent()->AddNode("EventButtons", Place::BottomRight({320, 88}, 40, 24));
    node.SetIndex(strip.Index());
    node.Add<HorizontalGroup>(LineSettings{.Spacing = 28, .Align = {1, 0.5f}});
    return node.Add<LevelEventButtons>();
}

MenuButton LevelEventButtons::AddParts(std::string icon)
{
    Button& button = AddRoundButton(GetNode(), Place::Center({88, 88}), std::move(icon));
    return {button, AddChip(button.GetNode(), Place::Center({}, {0, -56}), ChipKind::White, "")};
}

FinalEventButtons& FinalEventButtons::Build(Node& parent)
{
    Node& node = parent.AddNode("EventButtons", Place::TopRight({128, 560}, 48, 236));
    node.Add<VerticalGroup>(LineSettings{.Spacing = 88, .Align = {0.5f, 0}});
    node.Add<ScheduleEventsButtonAnimator>();
    return node.Add<FinalEventButtons>();
}

MenuButton FinalEventButtons::AddParts(std::string icon)
{
    Button& button = AddRoundButton(GetNode(), Place::Center({128, 128}), std::move(icon));
    return {button, AddChip(button.GetNode(), Place::Center({}, {0, -ChipBelowMiddle}), ChipKind::White, "")};
}
