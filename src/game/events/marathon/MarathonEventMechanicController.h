#pragma once

#include "game/events/letters/BaseEventMechanicController.h"

class ComboController;
class DialogsManager;
class DialogsQueueController;
class EventMachineController;
class GameLevelController;
class MarathonEventController;
class MarathonGameScreenButtonView;
class MarathonPlayerSettings;

// The marathon in levels. It puts nothing on letters: it invites, counts the points of combos, and settles a marathon
// whose time has run out.
class MarathonEventMechanicController : public ScheduledEventMechanicController
{
public:
    using Super = ScheduledEventMechanicController;
    void Construct(ComboController& combo);

    void SetupLevelMechanic() override {}
    void SetupCharacterMechanic(WordCharacterController&) override {}
    void LevelClear() override;

private:
    void OnLevelStart(LevelInfo* level) override;
    // Called only while the marathon is the event that was last announced.
    void AddStartDialogsToQueue();
    // Both check again whether their dialog is still due.
    void ShowStartDialog();
    void ShowEventDialog();
    void OnStartDialogClosed();

    Service<const EventMachineController> _machine;
    Service<MarathonEventController> _eventController;
    Service<MarathonPlayerSettings> _settings;
    Service<DialogsQueueController> _queue;
    Service<DialogsManager> _dialogs;
    Service<GameLevelController> _game;
    Service<MarathonGameScreenButtonView> _buttonView;
};
