#pragma once

#include "engine/tweens/Sequence.h"
#include "kit/widgets/pools/UIElementsPool.h"

// How rating points are shown: as stars that fly, and in the notice of a combo. Seconds.
struct RatingAnimationConfig : Object
{
    float GameItemAppearDuration = 0.2f;
    // Each item appears that much later than the one before.
    float AppearInterval = 0.05f;
    float GameItemJumpDuration = 0.5f;
    Ease GameItemJumpEase = Ease::InQuad;
    float AlphaDuration = 0.3f;
    float ReboundDuration = 0.5f;
    // In world units.
    FloatRange ReboundOffset{-1, 1};
    FloatRange ReboundJumpPower{0.3f, 0.7f};

    static constexpr float NotificationTitleAppearDuration = 0.15f;
    static constexpr float NotificationTitleScaleDuration = 0.1f;
    static constexpr float NotificationTitleShowTime = 0.3f;
    static constexpr float NotificationCounterAppearDuration = 0.15f;
    static constexpr float NotificationCounterTextDuration = 0.3f;
    static constexpr float NotificationCounterShowTime = 0.05f;
    static constexpr float NotificationHideDuration = 0.1f;
    // How large the added points get, by their power.
    static constexpr float NotificationDeltaMinScale = 0.85f;
    static constexpr float NotificationDeltaMaxScale = 1.15f;
    // The counter rises to its place.
    static constexpr Vec2 NotificationCounterStartPosition{-46, 20};
    static constexpr Vec2 NotificationCounterEndPosition{-46, 44};
};

// A star that stands for rating points, on its way to the trophy.
class RatingItemView : public PoolableUIElement
{
public:
    static RatingItemView& Build(Node& parent);
    void OnSetup() override;

    // Its place in the swarm.
    void SetCollectAnimationIndex(int index) { _collectAnimationIndex = index; }
    Sequence PlayCollectAnimation(Vec2 worldPosition, float jumpPower, Callback<> onComplete);
    // It falls off and vanishes.
    Sequence PlayReboundAnimation(Vec2 worldPosition, Callback<> onComplete);

private:
    Service<RatingAnimationConfig> _config;
    int _collectAnimationIndex = -1;
};
