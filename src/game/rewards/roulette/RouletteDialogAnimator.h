#pragma once

#include "base/events/Callback.h"
#include "base/objects/Ref.h"
#include "kit/dialogs/DialogAnimator.h"

class ColorRect;
class Node;

// The evening sky fades in behind the buttons, and the wheel grows out of it.
class RouletteDialogAnimator : public DialogAnimator
{
public:
    RouletteDialogAnimator(ColorRect& background, Node& content, Node& scenery, Node& wheel)
        : DialogAnimator(background, content),
          _scenery(scenery),
          _wheel(wheel)
    {
    }

    void PlayShowAnimation(Callback<> onComplete) override;
    void PlayCloseAnimation(Callback<> onComplete) override;

private:
    Ref<Node> _scenery;
    Ref<Node> _wheel;
};
