#pragma once

#include "engine/controls/Button.h"
#include "game/levels/unlocking/ILockableElement.h"

class CombineCharacterController;
class GameLevelController;
class LevelEvents;
class LevelInfo;
class PlayerSettings;
class RemoteConfigService;

// The button that shuffles the letters. It shows itself where there are enough of them, or the unlocker decides.
class CombineCharacterShuffleButtonView : public Component, public ILockableElement
{
public:
    static CombineCharacterShuffleButtonView& Build(Node& parent, const Place& place);
    void Construct(CombineCharacterController& wheel, LevelEvents& events);

    void Unlock() override;
    void ShowLocked(int) override;
    void LockBack(int unLockLevelId) override { ShowLocked(unLockLevelId); }

private:
    void OnLevelStart(LevelInfo* level);
    void Show();
    void Hide() { GetNode().SetActive(false); }

    Service<GameLevelController> _levelController;
    Service<PlayerSettings> _player;
    Service<RemoteConfigService> _config;
};
