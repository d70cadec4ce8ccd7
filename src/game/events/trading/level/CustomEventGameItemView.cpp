#include "game/events/trading/level/CustomEventGameItemView.h"

#include "game/events/trading/CustomEventButtons.h"
#include "game/events/trading/CustomEventViewProviders.h"
#include "kit/effects/Sparks.h"
#include "kit/widgets/Shapes.h"

CustomEventGameItemView& CustomEventGameItemView::Build(Node& parent)
{
    auto& view = AddView<CustomEventGameItemView>(parent, "Keepsake");
    view._mainImage = AddImage(view.Content(), Place::Fill(), "icons/gift");
    view._hideImage = AddImage(view.Content(), Place::Fill(), "icons/gift");
    return view;
}

void CustomEventGameItemView::Construct()
{
    _viewProvider->Initialized.Add(this, &CustomEventGameItemView::UpdateView);
}

void CustomEventGameItemView::ShowTier(CustomEventTier tier, bool isHidden)
{
    _tier = tier;
    _isHidden = isHidden;
    _mainImage->GetNode().SetScale(isHidden ? 0.f : 1.f);
    _hideImage->GetNode().SetScale(isHidden ? 1.f : 0.f);
    UpdateView();
}

void CustomEventGameItemView::UpdateView()
{
    _mainImage->SetPicture(_viewProvider->GetTierSprite(_tier));
    _hideImage->SetPicture(_viewProvider->GetHideElement());
}

Sequence CustomEventGameItemView::PlayOnGuessedAnimation(
    CustomEventGameScreenButtonView& button, Callback<> onFly, Callback<> onCollected)
{
    using Config = CustomEventGameElementsAnimationConfig;
    const Sequence sequence;
    if (_isHidden)
    {
        _effects->GetFromPool<CustomEventCollectEffect>(GetNode().WorldCenter(), *GetNode().Parent())
            .SetupSprite(_viewProvider->GetOpenParticles());
        sequence
            .Append(Tween::Scale(_hideImage->GetNode(), 0, Config::HideAnimationDuration)
                        .SetEase(Config::HideAnimationEase))
            .Join(Tween::Scale(_mainImage->GetNode(), 1, Config::HideAnimationDuration)
                      .SetEase(Config::HideAnimationEase));
    }

    Node& icon = button.TransformToAnimate();
    const float wait =
        _isHidden ? Config::WaitForJumpAnimationTimeWhenHidden : Config::WaitForJumpAnimationTimeWhenVisible;
    const float swell =
        _isHidden ? Config::DelayToButtonScaleWhenItemsHidden : Config::DelayToButtonScaleWhenItemsVisible;
    const float shrink =
        _isHidden ? Config::DelayToButtonUnScaleWhenItemsHidden : Config::DelayToButtonUnScaleWhenItemsVisible;
    return sequence.AppendInterval(wait)
        .AppendCallback(std::move(onFly))
        .Append(Tween::Jump(
            this, icon.WorldCenter(), Config::CollectJumpPower, Config::CollectNumJumps, Config::CollectJumpDuration))
        .Join(Tween::Scale(this, Config::TempScaleWhileAnimating, Config::CollectJumpDuration))
        .Append(Tween::Scale(_mainImage->GetNode(), 0, Config::FinalScaleAnimationTime))
        .AppendCallback(&button, &CustomEventGameScreenButtonView::PlayParticle)
        .AppendCallback(std::move(onCollected))
        .Insert(swell, Tween::Scale(icon, Config::ButtonScale, Config::ButtonScaleDuration))
        .Insert(shrink, Tween::Scale(icon, 1, Config::ButtonScaleDuration))
        .SetTag(this)
        .OnKill(&icon, [](Node& swollen) { swollen.SetScale(1); })
        .OnKill(Pool().MakeReturnCallback(*this));
}
