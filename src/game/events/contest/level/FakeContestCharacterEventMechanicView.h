#pragma once

#include "engine/tweens/Sequence.h"
#include "game/events/letters/CharacterEventMechanicView.h"

class FakeContestGameScreenButtonView;

// How a buoy flies to the regatta's button. Seconds, factors and world units; delays count from the start.
struct FakeContestMechanicAnimationConfig : Object
{
    float CollectStartScaleDuration = 0.2f;
    float CollectStartScale = 1.2f;
    float CollectJumpPower = 3;
    int CollectNumJumps = 1;
    float CollectJumpDuration = 0.6f;
    float CollectEndDelayToScaleAnimation = 0.2f;
    float CollectEndScaleDuration = 0.6f;
    float CollectEndScale = 1;
    float CollectDelayToFadeAnimation = 0.7f;
    float CollectFadeDuration = 0.1f;
    float CollectEndFade = 0.3f;
    float DelayToButtonScale = 0.6f;
    float ButtonScale = 1.2f;
    float ButtonScaleDuration = 0.2f;
    Ease AnimationEase = Ease::InQuad;
};

// A buoy on a letter.
class FakeContestCharacterEventMechanicView : public CharacterEventMechanicView
{
public:
    static FakeContestCharacterEventMechanicView& Build(Node& parent);

    // The buoy swells and jumps to the button, which updates its count. Then the buoy returns to the pool.
    Sequence PlayCollectBallAnimation(
        FakeContestGameScreenButtonView& buttonView, Callback<> onBallFly, Callback<> onComplete);

private:
    Service<const FakeContestMechanicAnimationConfig> _animationConfig;
};
