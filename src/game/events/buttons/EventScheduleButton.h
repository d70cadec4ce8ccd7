#pragma once

#include "base/tasks/Task.h"
#include "engine/nodes/Component.h"
#include "game/levels/EventMechanicType.h"
#include "game/placements/DialogPlacementType.h"

class AppAnalytics;
class Button;
class Chip;
class DialogsManager;
class Image;
class Label;
class LocalizationUtils;

// The name of a locked event in the toast that its teaser shows.
struct EventLockedLocalizationConfig
{
    // The key of the name; empty for an event without one.
    static std::string GetLocalization(EventMechanicType type);
};

// The round button of an event: either open, with a chip and a badge, or a grey teaser that shows only the level at
// which the event unlocks. Created by ScheduleEventsButtonController::AddEventButton.
class EventScheduleButton : public Component
{
public:
    void LayOut(Button& button, Chip& chip, EventMechanicType type, DialogPlacementType placement);

    virtual void ShowUnlocked() { UpdateLockState(true); }
    virtual void ShowLocked(EventMachineMechanicType machineMechanicType, int unlockedLevelId);
    virtual void ShowEventDialog() = 0;

    EventMechanicType MechanicType() const { return _mechanicType; }
    // MainScreen, GameScreen or FinalScreen.
    DialogPlacementType Placement() const { return _placementType; }
    bool IsUnlocked() const { return _isUnlocked; }

    Image& Icon() const { return *_image; }
    // The parent of chip and badge, visible only while the button is unlocked.
    Node& UnlockedPanel() const { return *_unlockedPanel; }
    Chip& StatusChip() const { return *_chip; }
    Label& StatusText() const;
    // Makes the chip count down the event's time. Call it once, when the button is built.
    void ShowTimeOnChip();
    // Shows how many rewards are waiting; 0 hides the badge.
    void SetBadge(int count);
    Node& Badge() const;

protected:
    DialogsManager& Dialogs() const { return *_dialogs; }
    AppAnalytics& Analytics() const { return *_analytics; }

private:
    void UpdateLockState(bool isUnlocked);
    void OnButtonClick();
    void ShowLockedNotification();

    Service<DialogsManager> _dialogs;
    Service<AppAnalytics> _analytics;
    Service<LocalizationUtils> _texts;
    EventMechanicType _mechanicType = EventMechanicType::None;
    DialogPlacementType _placementType = DialogPlacementType::None;
    Ref<Image> _image;
    Ref<Node> _unlockedPanel;
    Ref<Node> _lockedPanel;
    Ref<Chip> _chip;
    Ref<Chip> _unlockedLevelText;
    Ref<Label> _badge;
    bool _isUnlocked = false;
    int _unlockedLevelId = 0;
};

// What ScheduleEventsButtonController needs to know about the button of each event.
class BaseEventScheduleButtonView : public EventScheduleButton
{
public:
    // Whether there is something to show after a completed level.
    virtual bool HasFinalScreenAction() const { return false; }
    // Shows it, and ends when the player has closed it.
    virtual Task<> DoFinalScreenAction() { return Task<>::From(); }
    virtual bool CanBeShown() const { return true; }
    // Whether the button stays after the event's result is settled: everywhere except in a level.
    bool IsShowAfterEventExpiration() const { return Placement() != DialogPlacementType::GameScreen; }
};
