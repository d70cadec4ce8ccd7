#pragma once

#include "engine/tweens/Sequence.h"

// Counts the points of a level on the final screen.
class IFinalScreenRaitingAnimator
{
public:
    virtual ~IFinalScreenRaitingAnimator() = default;
    virtual Sequence GetEndGameFadeAnimation() = 0;
    virtual Sequence PlayCollectAnimation(int previousRating, int previousTournamentRating, int comboAmount) = 0;
};
