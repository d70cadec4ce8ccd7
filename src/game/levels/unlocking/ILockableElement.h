#pragma once

#include "base/events/Callback.h"
#include "game/levels/unlocking/UnLockElementType.h"

class PlayerSettings;

// An element of the screen that opens in the course of the game. It overrides these functions to change its look.
// unLockLevelId is the level from which it is open, counted from 0.
class ILockableElement
{
public:
    virtual ~ILockableElement() = default;

    // Whether the element has already been explained. By default the player's saved data decides.
    virtual bool IsTutorialShown(UnLockElementType element, PlayerSettings& player) const;
    // Explains the element. Returns true if the tutorial stays open until it calls back. Calling back with true
    // prevents other tutorials from following.
    virtual bool ShowTutorial(const Callback<bool>& /*onTutorialConfirm*/) { return false; }
    // Closes a running tutorial.
    virtual void ResetTutorial() {}
    virtual void Unlock() {}
    virtual void ShowLocked(int /*unLockLevelId*/) {}
    // Called while it is too early even to show the element as locked. Most elements hide themselves.
    virtual void LockBack(int /*unLockLevelId*/) {}
    // Resets the element to its state before the first update.
    virtual void ResetElement() {}
};
