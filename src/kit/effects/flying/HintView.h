#pragma once

#include "kit/effects/flying/CoinView.h"

// A helper or a spin of the helm that flies to the bag.
class HintView : public CoinView
{
public:
    static HintView& Build(Node& parent);

    // An id out of range selects the nearest picture.
    void SetSpriteId(int id);
    int SpriteId() const { return _spriteId; }

private:
    int _spriteId = 0;
};
