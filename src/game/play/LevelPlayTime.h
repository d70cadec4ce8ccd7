#pragma once

#include "engine/nodes/Component.h"

class DialogsManager;
class GameLevelController;
class TutorialsController;

// Counts the seconds in which the player could look for words: none while a dialog or tutorial is open.
class LevelPlayTime : public Component
{
public:
    void OnUpdate(float seconds) override;

private:
    Service<GameLevelController> _levelController;
    Service<DialogsManager> _dialogs;
    Service<TutorialsController> _tutorials;
    bool _hasActiveDialog = false;
};
