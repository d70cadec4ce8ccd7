#pragma once

#include "engine/controls/Button.h"
#include "game/levels/unlocking/ILockableElement.h"

class AppAnalytics;
class DialogsManager;
class FoundWordsPlayerSettings;
class GameLevelController;
class LevelEvents;
class PlayerSettings;

// Opens the list of found words. It pops up with the first word after it was unlocked, and stays from then on.
class DictionaryButtonView : public Component, public ILockableElement
{
public:
    static DictionaryButtonView& Build(Node& parent, const Place& place);
    void Construct(LevelEvents& events);

    bool ShowTutorial(const Callback<bool>& onTutorialConfirm) override;
    void LockBack(int) override { GetNode().SetActive(false); }

private:
    void OnLevelStart();
    void OnButtonClick();

    Service<DialogsManager> _dialogs;
    Service<GameLevelController> _levels;
    Service<PlayerSettings> _player;
    Service<FoundWordsPlayerSettings> _foundWords;
    Service<AppAnalytics> _analytics;
};
