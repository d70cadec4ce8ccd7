#pragma once

#include "kit/effects/flying/CoinView.h"

// A helper or a turn of the wheel, on its way to the bag.
class HintView : public CoinView
{
public:
    static HintView& Build(Node& parent);

    // Numbers without a picture show the nearest that has one.
    void SetSpriteId(int id);
    int SpriteId() const { return _spriteId; }

private:
    int _spriteId = 0;
};
