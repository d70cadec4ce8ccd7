#include "game/events/buttons/EventScheduleButton.h"

#include "engine/controls/Button.h"
#include "game/analytics/AppAnalytics.h"
#include "game/events/buttons/EventMechanicTimerController.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/texts/LocalizationUtils.h"
#include "kit/widgets/controls/ButtonLook.h"
#include "kit/widgets/panels/Chips.h"
#include "kit/widgets/Shapes.h"

std::string EventLockedLocalizationConfig::GetLocalization(EventMechanicType type)
{
    switch (type)
    {
    case EventMechanicType::KnowledgeEvent:
        return "Event.Marathon.Title";
    case EventMechanicType::FakeContest:
        return "Event.Regatta.Title";
    case EventMechanicType::CustomEvent:
        return "Event.Market.Title";
    default:
        return "";
    }
}

void EventScheduleButton::LayOut(Button& button, Chip& chip, EventMechanicType type, DialogPlacementType placement)
{
    _mechanicType = type;
    _placementType = placement;
    Node& root = GetNode();
    button.OnClick.Add(this, &EventScheduleButton::OnButtonClick);
    _image = root.FindNode("Face")->FindInSubtree<Image>();

    _unlockedPanel = root.AddNode("Unlocked");
    _chip = chip;
    chip.GetNode().SetParent(*_unlockedPanel);
    chip.GetNode().KeepNewParent();
    _badge = AddBadge(*_unlockedPanel, "");
    Badge().SetActive(false);
    if (placement == DialogPlacementType::GameScreen)
        Badge().SetPosition({28, 24});

    _lockedPanel = root.AddNode("Locked");
    AddImage(*_lockedPanel, Place::TopRight({52, 52}, -6, -6), "map/lock-mark");
    _unlockedLevelText = AddChip(*_lockedPanel, chip.GetNode().GetPlace(), ChipKind::White, "");
    _lockedPanel->SetActive(false);
}

void EventScheduleButton::ShowLocked(EventMachineMechanicType, int unlockedLevelId)
{
    _unlockedLevelId = unlockedLevelId;
    // The event opens when the cove says this level.
    _unlockedLevelText->SetText({"Level.Title", unlockedLevelId + 1});
    UpdateLockState(false);
}

Label& EventScheduleButton::StatusText() const
{
    return _chip->Text();
}

void EventScheduleButton::ShowTimeOnChip()
{
    EventMechanicTimerController::AddTo(StatusText(), _mechanicType);
}

void EventScheduleButton::SetBadge(int count)
{
    Badge().SetActive(count > 0);
    _badge->SetText(std::to_string(count));
}

Node& EventScheduleButton::Badge() const
{
    return *_badge->GetNode().Parent();
}

void EventScheduleButton::UpdateLockState(bool isUnlocked)
{
    _isUnlocked = isUnlocked;
    Find<ButtonLook>()->SetLooksDisabled(!isUnlocked);
    _unlockedPanel->SetActive(isUnlocked);
    _lockedPanel->SetActive(!isUnlocked);
}

void EventScheduleButton::OnButtonClick()
{
    _isUnlocked ? ShowEventDialog() : ShowLockedNotification();
}

void EventScheduleButton::ShowLockedNotification()
{
    _analytics->TrackEventSpoilerClick(_mechanicType, _placementType);
    const std::string key = EventLockedLocalizationConfig::GetLocalization(_mechanicType);
    const std::string name = key.empty() ? "" : _texts->LocalizedString(key);
    const auto screen = _placementType == DialogPlacementType::MainScreen ? DialogNotificationScreen::MainMenuScreen
                        : _placementType == DialogPlacementType::FinalScreen
                            ? DialogNotificationScreen::FinalScreen
                            : DialogNotificationScreen::HeaderOutScreen;
    _dialogs->ShowNotification(screen).SetupDialog(
        _texts->LocalizedString("Event.Spoilers.Notification", name, _unlockedLevelId));
}
