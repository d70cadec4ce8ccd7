#pragma once

#include "engine/tweens/Tween.h"

// Fades the panel that explains the system's tracking question in and out.
class PreAttDialogAnimator : public Component
{
public:
    void Init();
    Tween ShowDialog();
    Tween HideDialog();
};
