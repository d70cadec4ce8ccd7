#pragma once

#include "engine/nodes/Component.h"
#include "game/play/finish/IFinalScreenRaitingAnimator.h"

class RatingItemView;
class TournamentController;
class TournamentRatingView;
class UIElementsPool;

// Lets the points of a level fly into the badge, which counts them and then shows the place again. Outside a running
// week the points bounce off.
class FinalScreenTournamentRatingViewAnimator : public Component, public IFinalScreenRaitingAnimator
{
public:
    // The points fly from the middle of the source.
    explicit FinalScreenTournamentRatingViewAnimator(Node& source) : _source(source) {}

    Sequence GetEndGameFadeAnimation() override;
    Sequence PlayCollectAnimation(int previousRating, int previousTournamentRating, int comboAmount) override;

private:
    Sequence GetEndGameAppearAnimation();
    void OnHit(const RatingItemView& item, int points);
    void PlayPunchAnimation();
    TournamentRatingView& View() const;

    Ref<Node> _source;
    Service<TournamentController> _tournamentController;
    Service<UIElementsPool> _pool;
    int _count = 0;
    Tween _punch;
};
