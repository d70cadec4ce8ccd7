#pragma once

#include "base/objects/Ref.h"
#include "game/play/finish/IFinalScreenRaitingAnimator.h"

// Shows the plain rating, or that of the tournament while there is one.
class RatingViewSwitcherController : public Object
{
public:
    // The final screen brings the animator of its plain rating.
    void SetPlainAnimator(IFinalScreenRaitingAnimator& animator) { _plainAnimator = animator; }
    IFinalScreenRaitingAnimator& GetRatingAnimator() const { return *_plainAnimator; }
    // The plain rating leads nowhere yet.
    void EnableViewInteraction() {}
    void DisableViewInteraction() {}

private:
    Ref<IFinalScreenRaitingAnimator> _plainAnimator;
};
