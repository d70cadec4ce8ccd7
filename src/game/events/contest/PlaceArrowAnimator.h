#pragma once

#include "engine/tweens/Sequence.h"
#include "kit/widgets/Shapes.h"

// An arrow that slides past the player's place when that gets better or worse.
class PlaceArrowAnimator : public Component
{
public:
    static PlaceArrowAnimator& Build(Node& parent, const Place& place);

    Sequence AnimateUp() { return Animate(true); }
    Sequence AnimateDown() { return Animate(false); }
    void OnDisable() override;

private:
    Sequence Animate(bool isUp);
    void ShowAt(float time);

    Ref<Image> _arrowImage;
};
