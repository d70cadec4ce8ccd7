#pragma once

#include "engine/nodes/Component.h"
#include "game/analytics/RuvuvovodOpenPlace.h"
#include "game/levels/unlocking/ILockableElement.h"

class DailyLevelPlayerSettings;
class DialogsManager;
class GameLevelController;

// Introduces the daily level on the final screen of the main level after which it opens.
class DailyLevelUnlocker : public Component, public ILockableElement
{
public:
    static void AddTo(Node& panel);

    bool ShowTutorial(const Callback<bool>& onTutorialConfirm) override;
    void ShowTutorial(RuvuvovodOpenPlace place, Callback<> onPlayPressed);

private:
    Service<GameLevelController> _levels;
    Service<DialogsManager> _dialogs;
    Service<DailyLevelPlayerSettings> _settings;
};
