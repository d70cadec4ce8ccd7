#include "game/play/finish/FinalScreenRatingViewAnimator.h"

#include "engine/tweens/Tweens.h"
#include "game/play/finish/FinalScreenAnimatorConfig.h"
#include "game/progress/PlayerProgressSettings.h"
#include "kit/effects/swarms/CollectRatingEffect.h"
#include "kit/effects/swarms/Scatter.h"
#include "kit/widgets/progress/Counter.h"

#include <algorithm>

namespace
{
constexpr int MaxItems = 10;
constexpr float JumpPower = 1;
}

FinalScreenRatingViewAnimator& FinalScreenRatingViewAnimator::Build(Node& parent, const Place& place, Node& source)
{
    Counter& counter = AddCounter(parent, place, "icons/trophy");
    counter.GetNode().SetName("Rating");
    auto& view = counter.GetNode().Add<FinalScreenRatingViewAnimator>();
    view._source = source;
    return view;
}

void FinalScreenRatingViewAnimator::ShowRating(int rating)
{
    _shownRating = rating;
    Find<Counter>()->SetNumber(rating);
}

Sequence FinalScreenRatingViewAnimator::PlayCollectAnimation(int previousRating, int, int comboAmount)
{
    ShowRating(previousRating);
    GetNode().SetOpacity(0);
    const Sequence sequence;
    sequence.Append(Tween::Fade(this, 1, FinalScreenAnimatorConfig::MainAlphaDuration));
    if (comboAmount <= 0)
        return sequence;
    const int count = std::min(comboAmount, MaxItems);
    auto& effect = _pool->GetFromPool<CollectRatingEffect>(GetNode());
    const auto hit = [points = comboAmount / count](FinalScreenRatingViewAnimator& self) { self.OnItemArrive(points); };
    return sequence
        .Append(effect.PlayAnimation(
            ScatterAround(*_source, count, _pool->RandomSource), Find<Counter>()->Icon().GetNode(), JumpPower,
            CollectRatingEffect::HitCallback(this, hit), nullptr))
        .OnKill(_pool->MakeReturnCallback(effect))
        .OnKill(this, [](FinalScreenRatingViewAnimator& self) { self.ShowRating(self._progress->RatingScore); });
}

void FinalScreenRatingViewAnimator::OnItemArrive(int points)
{
    ShowRating(_shownRating + points);
    Image& icon = Find<Counter>()->Icon();
    Tweens::Kill(icon);
    icon.GetNode().SetScale(1);
    Tween::PunchScale(
        icon, FinalScreenAnimatorConfig::RatingDeltaScale, FinalScreenAnimatorConfig::RatingPunchDuration, 1, 1);
}

Sequence FinalScreenRatingViewAnimator::GetEndGameFadeAnimation()
{
    Sequence sequence;
    return sequence.Append(Tween::Fade(this, 0, FinalScreenAnimatorConfig::MainAlphaDuration));
}
