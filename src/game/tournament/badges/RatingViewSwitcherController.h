#pragma once

#include "engine/nodes/Component.h"
#include "game/play/finish/IFinalScreenRaitingAnimator.h"

class SoftLaunchController;

// Shows the plain rating, or the tournament's badge while there is a tournament.
class RatingViewSwitcherController : public Component
{
public:
    static RatingViewSwitcherController& BuildForMenu(Node& parent);
    // The points of a level fly from the middle of the source. In the dive, the badge does not show at which level the
    // tournament opens.
    static RatingViewSwitcherController& BuildForFinalScreen(Node& parent, Node& source, bool isDepthSecrets);
    void Construct();

    // Only final screens have an animator.
    IFinalScreenRaitingAnimator& GetRatingAnimator();
    // Makes both ratings invisible before their animation, and ignores taps on them.
    void Hide();
    void EnableViewInteraction() { GetNode().SetTouchable(true); }
    void DisableViewInteraction() { GetNode().SetTouchable(false); }

    void OnEnable() override { UpdateState(); }

private:
    void UpdateState();

    Ref<Node> _raitingView;
    Ref<Node> _tournamentRatingView;
    Service<SoftLaunchController> _softLaunchController;
};
