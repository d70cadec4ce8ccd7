#pragma once

#include "kit/dialogs/DialogAnimator.h"

// The login calendar rises from below the screen instead of coming down.
class CalendarNewDialogAnimator : public DialogAnimator
{
public:
    CalendarNewDialogAnimator(ColorRect& background, Node& content) : DialogAnimator(background, content)
    {
        SetSliding(false);
    }

    void PlayShowAnimation(Callback<> onComplete) override;
};
