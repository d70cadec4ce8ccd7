#pragma once

#include "engine/drawing/pictures/Image.h"
#include "engine/tweens/Sequence.h"
#include "game/daily/IEventStateView.h"

// Gives a button its usual colour on days without a bonus rule.
class CommonButtonView : public Component, public IEventStateView
{
public:
    void Enter() override;
    void Exit() override {}
};

// Shows the rating in the middle on days without a bonus rule, and in a place at the side on all others. The rating
// fades out before it moves, and in again afterwards.
class CommonStateView : public Component, public IEventStateView
{
public:
    // The rating becomes a child of one of the two places. The scales are those that it has there.
    CommonStateView(Node& rating, Node& mainPlace, Node& sidePlace, float mainScale = 1, float sideScale = 1)
        : _rating(rating),
          _mainPlace(mainPlace),
          _sidePlace(sidePlace),
          _mainScale(mainScale),
          _sideScale(sideScale)
    {
    }

    void Enter() override { MoveRating(true); }
    void Exit() override { MoveRating(false); }

private:
    void MoveRating(bool isMain);

    Ref<Node> _rating;
    Ref<Node> _mainPlace;
    Ref<Node> _sidePlace;
    const float _mainScale;
    const float _sideScale;
};
