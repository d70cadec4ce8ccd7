#pragma once

#include "base/container/Container.h"
#include "game/levels/unlocking/UnLockElementType.h"

class GameElementsUnlockRemoteConfig;
class PlayerSettings;
class SoftLaunchController;
struct UnLockerConfig;

// Knows which features are available to this player. Check here before leading the player to a feature, because its
// mechanic may be switched off.
class GameElements : public Object
{
public:
    // Returns null if the element has no record or its mechanic is switched off.
    const UnLockerConfig* Find(UnLockElementType element) const;
    bool IsOff(UnLockElementType element) const;
    // Whether the player has reached the level that opens the element.
    bool IsReached(UnLockElementType element) const;
    // Whether the element has already opened in the player's language.
    bool IsOpen(UnLockElementType element) const;

private:
    Service<const GameElementsUnlockRemoteConfig> _config;
    Service<const SoftLaunchController> _gates;
    Service<PlayerSettings> _player;
};
