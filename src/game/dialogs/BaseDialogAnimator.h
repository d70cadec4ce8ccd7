#pragma once

#include "base/events/Callback.h"
#include "engine/nodes/Component.h"

// How a dialog comes and goes. Each callback is called exactly once, at the end of the movement.
class BaseDialogAnimator : public Component
{
public:
    // Hides the dialog; once, when it is made.
    virtual void Setup() = 0;
    virtual void PlayShowAnimation(Callback<> onComplete) = 0;
    virtual void PlayCloseAnimation(Callback<> onComplete) = 0;
};
