#pragma once

#include "engine/input/InputController.h"
#include "game/screens/splash/SplashView.h"
#include "kit/dialogs/DialogsManager.h"

// Nothing is in front, so that a dialog may come by itself.
inline bool IsScreenFree(const DialogsManager& dialogs, const InputController& input)
{
    return !dialogs.IsExistDialogs() && !input.IsLocked() &&
           !dialogs.GetNode().GetScene().Root().FindBelow<SplashView>();
}
