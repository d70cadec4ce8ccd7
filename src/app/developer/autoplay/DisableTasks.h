#pragma once

#include "app/developer/autoplay/AutoCompleteTask.h"

class AdsController;
class Advertise;
class CombineCharacterController;
class DialogsManager;
class InputController;
class TutorialsController;

// Keeps advertisements from opening by themselves while the robot plays. The player's purchases stay as they are.
class DisableAdsTask : public AutoCompleteTask
{
public:
    explicit DisableAdsTask(const MainGameAutoCompleteConfig& config) : AutoCompleteTask(config.DisableAdsTaskSettings)
    {
    }

    Task<> Execute(CancelToken token) override;

private:
    Service<Advertise> _advertise;
    Service<AdsController> _ads;
};

// Keeps the player's fingers out of the robot's game.
class DisableInteractionTask : public AutoCompleteTask
{
public:
    DisableInteractionTask(const MainGameAutoCompleteConfig& config, CombineCharacterController& wheel);

    Task<> Execute(CancelToken token) override;

    // The other tasks wait whenever a player would have to: while the game itself locks the input, and, to use the
    // screen, also while a dialog or a tutorial covers it.
    bool IsLockedByGame();
    bool IsScreenFree();

private:
    Service<InputController> _input;
    Service<DialogsManager> _dialogs;
    Service<TutorialsController> _tutorials;
    Ref<Node> _wheel;
    bool _isLocking = false;
};
