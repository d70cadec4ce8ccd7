#pragma once

#include "game/levels/unlocking/ILockableElement.h"
#include "kit/widgets/progress/Counter.h"

// The coins in the money box, on the final screen.
class MoneyBoxGameView : public Component, public ILockableElement
{
public:
    static MoneyBoxGameView& Build(Node& parent, const Place& place);

    bool IsEnable() const { return GetNode().IsActive(); }
    void UpdateCoins(int coins);
    // Where coins fly to.
    Node& PigTransform() const { return Find<Counter>()->Icon().GetNode(); }

    void EnableViewInteraction() { GetNode().SetTouchable(true); }
    void DisableViewInteraction() { GetNode().SetTouchable(false); }

    void LockBack(int) override { GetNode().SetActive(false); }
};
