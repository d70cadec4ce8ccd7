#pragma once

#include "game/levels/unlocking/ILockableElement.h"
#include "kit/widgets/progress/Counter.h"

class AquariumPlayerSettings;

// The player's shells on the final screen, once there is something to buy for them.
class GameAquariumShellsCountView : public Component, public ILockableElement
{
public:
    static GameAquariumShellsCountView& Build(Node& parent, const Place& place);
    void Construct(const AquariumPlayerSettings& aquarium) { _aquarium = &aquarium; }

    bool IsVisible() const { return GetNode().IsActive(); }
    // What the player has, without so many of the last ones.
    void UpdateShellsCount(int missing = 0);
    // Where shells fly to.
    Node& Icon() const { return Find<Counter>()->Icon().GetNode(); }

    void EnableViewInteraction() { GetNode().SetTouchable(true); }
    void DisableViewInteraction() { GetNode().SetTouchable(false); }

    void LockBack(int) override { GetNode().SetActive(false); }

private:
    const AquariumPlayerSettings* _aquarium = nullptr;
};
