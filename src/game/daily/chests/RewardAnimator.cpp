#include "game/daily/chests/RewardAnimator.h"

#include "engine/tweens/Tweens.h"
#include "game/daily/chests/CollectionInfoDisplayer.h"
#include "game/daily/chests/RewardView.h"
#include "game/daily/collections/CollectionButtonView.h"
#include "kit/player/coins/HideableCoinsCountView.h"
#include "kit/sound/SoundManager.h"

namespace Collections
{
// How the month's bar and its star counter are animated. Durations are in seconds.
struct RewardConfig
{
    static constexpr float ProgressDuration = 0.4f;
    static constexpr float CounterScaleFactor = 0.15f;
    static constexpr float CounterScaleDuration = 0.25f;
};
}

Node& RewardAnimator::StarCounterTransform() const
{
    return Find<RewardView>()->StarCounter();
}

void RewardAnimator::SetStarProgress(int stars)
{
    RewardView& view = *Find<RewardView>();
    view.UpdateProgress(float(stars));
    view.UpdateStars(stars);
    view.LockTargets(stars);
    if (_targetToUnlock && !_targetToUnlock->CollectionItemId().empty())
        _targets.Collection->ShowCountWithout(1);
}

void RewardAnimator::PlayProgressAnimation(int starsBefore, int starsAfter)
{
    Tweens::Complete(StarCounterTransform());
    Tween::PunchScale(
        StarCounterTransform(), Collections::RewardConfig::CounterScaleFactor,
        Collections::RewardConfig::CounterScaleDuration, 0, 1);
    if (_progressAnimation.IsEnded())
    {
        _currentProgress = float(starsBefore);
        _sounds->PlaySound(AudioName::MarathonEventActiveDialogOpen);
    }
    _progressAnimation.Kill();
    Find<RewardView>()->UpdateStars(starsAfter);
    _progressAnimation = Tween::Value(
        this, _currentProgress, float(starsAfter), Collections::RewardConfig::ProgressDuration,
        &RewardAnimator::ShowProgress);
}

void RewardAnimator::ShowProgress(float stars)
{
    _currentProgress = stars;
    Find<RewardView>()->UpdateProgress(stars);
}

Task<> RewardAnimator::PlayUnlockAnimation(Callback<> onComplete)
{
    co_await _progressAnimation.Wait();
    const Ref<RewardTargetController> target = _targetToUnlock;
    if (target)
        co_await target->Unlock();
    ShowState();
    // A change of language or a restore from the cloud may have brought another month meanwhile.
    if (target && target == _targetToUnlock)
        Find<CollectionInfoDisplayer>()->ShowCollectionItemInfo(*target, onComplete);
    else
        onComplete();
}

void RewardAnimator::ShowState()
{
    for (const auto& target : Find<RewardView>()->Targets())
        target->ShowState();
    _targets.Collection->UpdateCollectionButton();
    if (_targetToUnlock)
        _targets.Coins->Validate();
}
