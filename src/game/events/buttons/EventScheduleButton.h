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

// What the toast of a locked event calls it.
struct EventLockedLocalizationConfig
{
    // The key of the name; empty for an event without one.
    static std::string GetLocalization(EventMechanicType type);
};

// The round button of an event: open, with a chip and a badge, or a grey teaser that only tells its level.
// ScheduleEventsButtonController::AddEventButton makes it.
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
    // Seen only while it is open; chip and badge lie here.
    Node& UnlockedPanel() const { return *_unlockedPanel; }
    Chip& Note() const { return *_chip; }
    Label& NoteText() const;
    // From now on the chip counts down the event's time. For whoever builds the button.
    void ShowTimeOnChip();
    // Rewards that wait; none hides the badge.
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

// What a block of buttons asks of the button of each event. One with a Construct of its own names this as its Super.
class BaseEventScheduleButtonView : public EventScheduleButton
{
public:
    // Whether there is something to show behind a completed level.
    virtual bool HasFinalScreenAction() const { return false; }
    // Shows it until the player has closed it.
    virtual Task<> DoFinalScreenAction() { return Task<>::From(); }
    virtual bool CanBeShown() const { return true; }
    // Whether it stays when the result is settled: everywhere but in the level.
    bool IsShowAfterEventExpiration() const { return Placement() != DialogPlacementType::GameScreen; }
};
