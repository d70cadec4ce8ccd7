#pragma once

#include "engine/nodes/Component.h"

class DialogsManager;
class GameLevelController;
class TutorialsController;

// Counts the seconds in which the player could look for words: none while a dialog or tutorial is open.
class LevelPlayTime : public Component
{
public:
    void Construct(GameLevelController& levelController, DialogsManager& dialogs, TutorialsController& tutorials)
    {
        _levelController = &levelController;
        _dialogs = &dialogs;
        _tutorials = &tutorials;
    }

    void OnUpdate(float seconds) override;

private:
    GameLevelController* _levelController = nullptr;
    DialogsManager* _dialogs = nullptr;
    TutorialsController* _tutorials = nullptr;
    bool _hasActiveDialog = false;
};
