#pragma once

#include "base/container/Container.h"
#include "game/levels/unlocking/UnLockElementType.h"

class GameElementsUnlockRemoteConfig;
class PlayerSettings;
class SoftLaunchController;
struct UnLockerConfig;

// What of the game is there for this player. Whoever leads to a feature from another place asks here first: its
// mechanic may be off.
class GameElements : public Object
{
public:
    // Null without a record, and while the mechanic that it names is off.
    const UnLockerConfig* Find(UnLockElementType element) const;
    bool IsOff(UnLockElementType element) const;
    // The player's level opens it.
    bool IsReached(UnLockElementType element) const;
    // It has opened in the player's language.
    bool IsOpen(UnLockElementType element) const;

private:
    Service<const GameElementsUnlockRemoteConfig> _config;
    Service<const SoftLaunchController> _gates;
    Service<PlayerSettings> _player;
};
