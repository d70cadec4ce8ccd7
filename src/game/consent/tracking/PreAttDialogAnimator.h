#pragma once

#include "engine/tweens/Tween.h"

// Brings and takes away the panel that is shown before the system asks whether it may follow the player.
class PreAttDialogAnimator : public Component
{
public:
    void Init();
    Tween ShowDialog();
    Tween HideDialog();
};
