#pragma once

#include "engine/controls/Button.h"
#include "game/levels/unlocking/ILockableElement.h"
#include "game/play/GameLevelController.h"

// The way out of a level. New players do not see it before they know the game.
class BackButtonController : public Component, public ILockableElement
{
public:
    void Construct(GameLevelController& levelController)
    {
        Find<Button>()->OnClick.Add(&levelController, &GameLevelController::OnBack);
    }

    void Unlock() override { GetNode().SetActive(true); }
    void ShowLocked(int) override { GetNode().SetActive(false); }
    void LockBack(int) override { GetNode().SetActive(false); }
};
