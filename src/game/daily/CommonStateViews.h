#pragma once

#include "engine/drawing/pictures/Image.h"
#include "engine/tweens/Sequence.h"
#include "game/daily/IEventStateView.h"

// On days without a bonus rule a button has its usual colour.
class CommonButtonView : public Component, public IEventStateView
{
public:
    void Enter() override;
    void Exit() override {}
};

// The rating stands in the middle on days without a bonus rule; otherwise it makes room for that rule and goes to a
// place beside it. It fades away before it moves.
class CommonStateView : public Component, public IEventStateView
{
public:
    // The places are nodes with the size that the rating has there.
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
