#pragma once

#include "game/events/letters/BaseEventMechanicController.h"

class BaseDialogController;
class ComboController;
class DialogsManager;
class DialogsQueueController;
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
    void Construct(
        MarathonEventController& marathon, MarathonPlayerSettings& settings, ComboController& combo,
        DialogsQueueController& queue, DialogsManager& dialogs, GameLevelController& game,
        MarathonGameScreenButtonView& button);

    void SetupLevelMechanic() override {}
    void SetupCharacterMechanic(WordCharacterController&) override {}
    void LevelClear() override;

private:
    void OnLevelStart(LevelInfo* level) override;
    void AddStartDialogsToQueue();
    // Each answers null when it is not due any more.
    BaseDialogController* ShowStartDialog();
    BaseDialogController* ShowEventDialog();

    MarathonEventController* _eventController = nullptr;
    MarathonPlayerSettings* _settings = nullptr;
    DialogsQueueController* _queue = nullptr;
    DialogsManager* _dialogs = nullptr;
    GameLevelController* _game = nullptr;
    Ref<MarathonGameScreenButtonView> _buttonView;
};
