#pragma once

#include "engine/tweens/Sequence.h"
#include "game/events/letters/CharacterEventMechanicView.h"

class CoinCountView;

// A star on a letter; it is worth coins.
class StarCharacterEventMechanicView : public CharacterEventMechanicView
{
public:
    static StarCharacterEventMechanicView& Build(Node& parent);
    void OnSetup() override;

    // The star stays hidden while the bubble that brings it is on its way.
    void SetShown(bool isShown);
    // Turns the star into a coin that flies to the counter. Then both return to the pool.
    Sequence PlayCollectAnimation(CoinCountView& iconView, Callback<> onComplete);

private:
    bool _isCollected = false;
};

// The star that scatters others.
class RedStarCharacterEventMechanicView : public CharacterEventMechanicView
{
public:
    static RedStarCharacterEventMechanicView& Build(Node& parent);
};
