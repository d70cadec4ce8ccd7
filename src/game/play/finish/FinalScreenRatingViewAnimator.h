#pragma once

#include "engine/nodes/Component.h"
#include "game/play/finish/IFinalScreenRaitingAnimator.h"

class PlayerProgressSettings;
class UIElementsPool;

// The player's rating on the final screen, which grows by the points of the level.
class FinalScreenRatingViewAnimator : public Component, public IFinalScreenRaitingAnimator
{
public:
    // The points fly out of the middle of source.
    static FinalScreenRatingViewAnimator& Build(Node& parent, const Place& place, Node& source);

    Sequence GetEndGameFadeAnimation() override;
    Sequence PlayCollectAnimation(int previousRating, int previousTournamentRating, int comboAmount) override;

private:
    void ShowRating(int rating);
    void OnItemArrive(int points);

    Service<PlayerProgressSettings> _progress;
    Service<UIElementsPool> _pool;
    Ref<Node> _source;
    int _shownRating = 0;
};
