#pragma once

#include "base/events/Callback.h"
#include "engine/nodes/Component.h"
#include "engine/tweens/Tweens.h"

// Animates how a dialog opens and closes. Each callback is called once, at the end of the animation. Tag all tweens
// with the node, so that they end when the dialog is closed immediately.
class BaseDialogAnimator : public Component
{
public:
    // Hides the dialog. Called once, after it was created.
    virtual void Setup() = 0;
    virtual void PlayShowAnimation(Callback<> onComplete) = 0;
    virtual void PlayCloseAnimation(Callback<> onComplete) = 0;

    // Jumps to the end of the current animation.
    void Complete() { Tweens::Complete(GetNode()); }
};
