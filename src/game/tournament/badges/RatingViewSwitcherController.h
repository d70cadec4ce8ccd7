#pragma once

#include "engine/nodes/Component.h"
#include "game/play/finish/IFinalScreenRaitingAnimator.h"

class SoftLaunchController;

// Shows the plain rating, or the tournament's badge while there is a tournament.
class RatingViewSwitcherController : public Component
{
public:
    static RatingViewSwitcherController& BuildForMenu(Node& parent);
    // The points of a level fly from the middle of the source. The badge of the dive does not tell when it opens.
    static RatingViewSwitcherController& BuildForFinalScreen(Node& parent, Node& source, bool isDepthSecrets);
    void Construct();

    // Only on final screens.
    IFinalScreenRaitingAnimator& GetRatingAnimator();
    // Neither is seen, nor takes a tap, before its animation.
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
