#pragma once

#include "engine/tweens/Sequence.h"
#include "game/events/letters/CharacterEventMechanicView.h"
#include "game/events/trading/CustomEventTier.h"

class CustomEventGameScreenButtonView;
class EffectsPool;
class ICustomEventViewProvider;
class Image;

// How an item flies to the event's button. Seconds, factors and world units; delays count from the start.
struct CustomEventGameElementsAnimationConfig
{
    static constexpr float HideAnimationDuration = 0.4f;
    static constexpr Ease HideAnimationEase = Ease::InCubic;
    static constexpr float WaitForJumpAnimationTimeWhenVisible = 0.15f;
    static constexpr float WaitForJumpAnimationTimeWhenHidden = 0.8f;
    static constexpr float CollectJumpPower = 3;
    static constexpr int CollectNumJumps = 1;
    static constexpr float CollectJumpDuration = 0.7f;
    static constexpr float TempScaleWhileAnimating = 0.6f;
    static constexpr float FinalScaleAnimationTime = 0.2f;
    static constexpr float DelayToButtonScaleWhenItemsVisible = 0.7f;
    static constexpr float DelayToButtonScaleWhenItemsHidden = 1.4f;
    static constexpr float DelayToButtonUnScaleWhenItemsVisible = 1;
    static constexpr float DelayToButtonUnScaleWhenItemsHidden = 1.8f;
    static constexpr float ButtonScale = 1.2f;
    static constexpr float ButtonScaleDuration = 0.2f;
};

// A keepsake on a letter, open or under a cover.
class CustomEventGameItemView : public CharacterEventMechanicView
{
public:
    static CustomEventGameItemView& Build(Node& parent);
    void Construct();

    void ShowTier(CustomEventTier tier, bool isHidden);
    bool IsHidden() const { return _isHidden; }
    // The keepsake drops its cover and jumps to the button. Then it returns to the pool.
    Sequence PlayOnGuessedAnimation(CustomEventGameScreenButtonView& button, Callback<> onFly, Callback<> onCollected);

private:
    void UpdateView();

    Service<ICustomEventViewProvider> _viewProvider;
    Service<EffectsPool> _effects;
    Ref<Image> _mainImage;
    Ref<Image> _hideImage;
    CustomEventTier _tier = CustomEventTier::Tier1;
    bool _isHidden = false;
};
