#include "game/tournament/badges/FinalScreenTournamentRatingViewAnimator.h"

#include "game/play/finish/FinalScreenAnimatorConfig.h"
#include "game/tournament/badges/TournamentRatingView.h"
#include "game/tournament/TournamentController.h"
#include "kit/effects/swarms/CollectRatingEffect.h"
#include "kit/effects/swarms/Scatter.h"

#include <climits>

namespace
{
constexpr int MaxFlyingPoints = 10;
}

TournamentRatingView& FinalScreenTournamentRatingViewAnimator::View() const
{
    return *Find<TournamentRatingView>();
}

Sequence FinalScreenTournamentRatingViewAnimator::GetEndGameFadeAnimation()
{
    return Sequence().Append(Tween::Fade(this, 0, FinalScreenAnimatorConfig::MainAlphaDuration));
}

Sequence FinalScreenTournamentRatingViewAnimator::GetEndGameAppearAnimation()
{
    GetNode().SetOpacity(0);
    return Sequence().Append(Tween::Fade(this, 1, FinalScreenAnimatorConfig::MainAlphaDuration));
}

Sequence FinalScreenTournamentRatingViewAnimator::PlayCollectAnimation(
    int, int previousTournamentRating, int comboAmount)
{
    using Self = FinalScreenTournamentRatingViewAnimator;
    View().Bubble().SetScale(1);
    View().ShowScore(_count = previousTournamentRating);
    const int count = std::min(comboAmount, MaxFlyingPoints);
    const Sequence sequence;
    sequence.Append(GetEndGameAppearAnimation());
    if (count > 0)
    {
        auto& effect = _pool->GetFromPool<CollectRatingEffect>(GetNode());
        effect.Setup(_tournamentController->State() == TournamentStateType::Active);
        const auto hit = [step = comboAmount / count](Self& self, RatingItemView* item) { self.OnHit(*item, step); };
        sequence
            .Append(effect.PlayAnimation(
                ScatterAround(*_source, count, _pool->RandomSource), View().Trophy(), 1,
                CollectRatingEffect::HitCallback(this, hit), nullptr))
            .OnKill(_pool->MakeReturnCallback(effect));
    }
    const int total = int(std::min<int64_t>(int64_t(_count) + comboAmount, INT_MAX));
    Node& bubble = View().Bubble();
    return sequence.AppendCallback(this, [total](Self& self) { self.View().ShowScore(total); })
        .Append(Tween::Scale(bubble, 0, 0.3f))
        .AppendCallback(this, [](Self& self) { self.View().ShowScore(std::nullopt); })
        .Append(Tween::Scale(bubble, 1.2f, 0.3f))
        .Append(Tween::Scale(bubble, 1, 0.1f));
}

void FinalScreenTournamentRatingViewAnimator::OnHit(const RatingItemView& item, int points)
{
    if (_tournamentController->State() == TournamentStateType::Active)
    {
        View().ShowScore(_count += std::min(points, INT_MAX - _count));
        return PlayPunchAnimation();
    }
    auto& rebound = _pool->GetFromPool<RatingItemView>(item.GetNode().WorldPosition(), 0.75f, GetNode());
    rebound.PlayReboundAnimation(View().Trophy().WorldCenter(), nullptr).OnKill(_pool->MakeReturnCallback(rebound));
}

void FinalScreenTournamentRatingViewAnimator::PlayPunchAnimation()
{
    _punch.Kill();
    Sequence punch;
    for (Node* part : {&View().Trophy(), &View().Bubble()})
    {
        part->SetScale(1);
        punch.Insert(
            0, Tween::PunchScale(
                   *part, FinalScreenAnimatorConfig::RatingDeltaScale, FinalScreenAnimatorConfig::RatingPunchDuration,
                   1, 1));
    }
    _punch = punch;
}
