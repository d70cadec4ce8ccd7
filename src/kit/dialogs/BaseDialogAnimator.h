#pragma once

#include "base/events/Callback.h"
#include "engine/nodes/Component.h"
#include "engine/tweens/Tweens.h"

// How a dialog comes and goes. Each callback is called once, at the end of the movement. All tweens carry the node as
// their tag: they end when the dialog is taken away at once.
class BaseDialogAnimator : public Component
{
public:
    // Hides the dialog; once, when it is made.
    virtual void Setup() = 0;
    virtual void PlayShowAnimation(Callback<> onComplete) = 0;
    virtual void PlayCloseAnimation(Callback<> onComplete) = 0;

    // Jumps to the end of what plays now.
    void Complete() { Tweens::Complete(GetNode()); }
};
