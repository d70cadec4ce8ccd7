#include "kit/effects/flying/BonusElementView.h"

#include "kit/widgets/panels/Chips.h"

void BonusElementView::LayOut(std::string icon)
{
    _chip = AddChip(GetNode(), Place::Center({}), ChipKind::White, "");
    _chip->SetIcon(std::move(icon));
}

void BonusElementView::SetupView(int count)
{
    _chip->SetText("+" + std::to_string(count));
}

Sequence BonusElementView::PlayAppearAnimation(BonusElementViewPlace place)
{
    // Above a chest there is room to rise higher.
    const bool isOverChest = place == BonusElementViewPlace::CompletionCommonRewardScreen ||
                             place == BonusElementViewPlace::CompletionExtraRewardScreen;
    const float rise = isOverChest ? 180 : 120;
    constexpr float riseDuration = 0.6f;
    constexpr float fadeDuration = 0.3f;
    GetNode().SetOpacity(0);
    GetNode().SetPosition({});
    Sequence sequence;
    sequence.Append(Tween::MoveY(this, rise, riseDuration))
        .Join(Tween::Fade(this, 1, fadeDuration).SetEase(Ease::InSine))
        .SetTag(this);
    return sequence;
}

Tween BonusElementView::PlayFadeAnimation(Callback<> onComplete)
{
    constexpr float duration = 0.3f;
    return Tween::Fade(this, 0, duration).OnComplete(std::move(onComplete));
}

Sequence BonusElementView::PlayFullAnimation(Callback<> onComplete, BonusElementViewPlace place)
{
    constexpr float hideDelay = 0.9f;
    Sequence sequence;
    sequence.Append(PlayAppearAnimation(place))
        .Insert(hideDelay, PlayFadeAnimation(std::move(onComplete)))
        .SetTag(this);
    return sequence;
}
