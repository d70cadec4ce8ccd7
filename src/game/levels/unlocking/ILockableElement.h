#pragma once

#include "base/events/Callback.h"
#include "game/levels/unlocking/UnLockElementType.h"

class PlayerSettings;

// An element of the screen that opens in the course of the game. Levels are those from which it is open, counted
// from 0. An element overrides what shows on it.
class ILockableElement
{
public:
    virtual ~ILockableElement() = default;

    // Whether it needs no explanation any more. Usually the player's data tell.
    virtual bool IsTutorialShown(UnLockElementType element, PlayerSettings& player) const;
    // Explains the element. True when the tutorial stays until it calls back; the flag lets no other one follow.
    virtual bool ShowTutorial(const Callback<bool>& /*onTutorialConfirm*/) { return false; }
    // Takes a running tutorial away.
    virtual void ResetTutorial() {}
    virtual void Unlock() {}
    virtual void ShowLocked(int /*unLockLevelId*/) {}
    // It is too early even for the locked look.
    virtual void LockBack(int /*unLockLevelId*/) {}
    // As it was before anybody asked.
    virtual void ResetElement() {}
};
