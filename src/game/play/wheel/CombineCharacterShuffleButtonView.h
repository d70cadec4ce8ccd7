#pragma once

#include "engine/controls/Button.h"
#include "game/levels/unlocking/ILockableElement.h"

class CombineCharacterController;
class GameLevelController;
class LevelEvents;
class LevelInfo;
class PlayerSettings;
class RemoteConfigService;

// The button that shuffles the letters. The value "shuffle_autoshown" decides whether it appears when there are enough
// letters, or when it is unlocked.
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
