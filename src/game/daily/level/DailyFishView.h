#pragma once

#include "engine/tweens/Sequence.h"
#include "game/daily/DailyLevelAnimationConfigs.h"
#include "kit/widgets/pools/UIElementsPool.h"

class Image;
class ParticleView;

// A fish on a letter of a daily level.
class DailyFishView : public PoolableUIElement
{
public:
    static constexpr DailyFishViewConfig Config{};

    static DailyFishView& Build(Node& parent);

    int FishSpriteIndex() const { return _fishSpriteIndex; }
    void SetupFishView(int fishSpriteIndex, Vec2 cellSize);

    // It swims in from the left.
    Sequence PlayAppearAnimation(bool isPlaySound);
    // Both take the fish to another slot of its word.
    Sequence PlayMoveForwardAnimation(Node& slot) { return SwimTo(slot, true); }
    Sequence PlayMoveBackAnimation(Node& slot) { return SwimTo(slot, false); }
    Sequence PlayCollectAnimation(Node& progressView);

    void OnReset() override;

private:
    Sequence SwimTo(Node& slot, bool isToTheRight);
    void PlayMoveSound();
    void PlayFlySound();

    Ref<Image> _fish;
    Ref<ParticleView> _bubbles;
    int _fishSpriteIndex = 0;
};
