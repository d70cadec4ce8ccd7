#pragma once

#include "engine/tweens/Sequence.h"
#include "kit/widgets/pools/UIElementsPool.h"

// How rating points are animated, as flying stars and in the notice of a combo. Durations are in seconds.
struct RatingAnimationConfig : Object
{
    float GameItemAppearDuration = 0.2f;
    // How much later each star appears than the one before.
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
    // The scale of the added points, from the weakest combo to the strongest.
    static constexpr float NotificationDeltaMinScale = 0.85f;
    static constexpr float NotificationDeltaMaxScale = 1.15f;
    // The counter rises from the first position to the second.
    static constexpr Vec2 NotificationCounterStartPosition{-46, 20};
    static constexpr Vec2 NotificationCounterEndPosition{-46, 44};
};

// A star that stands for rating points, on its way to the trophy.
class RatingItemView : public PoolableUIElement
{
public:
    static RatingItemView& Build(Node& parent);
    void OnSetup() override;

    // The star's index in the swarm, which decides when it appears.
    void SetCollectAnimationIndex(int index) { _collectAnimationIndex = index; }
    Sequence PlayCollectAnimation(Vec2 worldPosition, float jumpPower, Callback<> onComplete);
    // For points while no tournament is active: the star bounces off and fades out.
    Sequence PlayReboundAnimation(Vec2 worldPosition, Callback<> onComplete);

private:
    Service<RatingAnimationConfig> _config;
    int _collectAnimationIndex = -1;
};
