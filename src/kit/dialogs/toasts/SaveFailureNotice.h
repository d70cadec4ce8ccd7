#pragma once

#include "base/tasks/Task.h"

class DialogsManager;
class InputController;
class LocalizationUtils;
class Preferences;

// Tells the player when their progress cannot be saved, so that they can free disk space before the game ends.
class SaveFailureNotice : public Object
{
public:
    SaveFailureNotice(
        const Preferences& preferences, const InputController& input, DialogsManager& dialogs,
        const LocalizationUtils& texts);

private:
    Task<> Watch();

    const Preferences& _preferences;
    const InputController& _input;
    DialogsManager& _dialogs;
    const LocalizationUtils& _texts;
    int _unsavedFrames = 0;
};
