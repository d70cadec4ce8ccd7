#include "game/daily/calendar/CalendarAnimator.h"

#include "engine/frame/Wait.h"
#include "game/daily/calendar/CalendarModel.h"
#include "game/daily/calendar/days/CalendarItemController.h"
#include "kit/effects/swarms/CollectEffects.h"
#include "kit/effects/swarms/Scatter.h"

void CalendarAnimator::Construct()
{
    _model->OnMonthSelected.Add(this, [](CalendarAnimator& self) { self._isOutdated = true; });
}

Task<> CalendarAnimator::StartLevelCompleteAnimation(
    CalendarItemController& day, int starsBefore, int starsAfter, int monthStars, Callback<> onComplete)
{
    constexpr double animationDelay = 0.5;
    if (starsAfter <= starsBefore)
    {
        _bar->ShowState();
        onComplete();
        co_return;
    }
    const InputController::Hold hold(*_input, "CalendarAnimator");
    _isOutdated = false;
    _shownStars = monthStars + starsBefore - starsAfter;
    _bar->SetStarProgress(_shownStars);
    day.SetProgress(starsBefore);
    co_await Wait::Seconds(animationDelay);
    if (!_isOutdated)
        co_await day.PlayChangeStars(starsBefore, starsAfter).Wait();
    if (!_isOutdated)
        co_await PlayCollectStarAnimation(day.GetNode(), starsAfter - starsBefore).Wait();
    if (!_isOutdated)
        co_await _bar->PlayUnlockAnimation(onComplete);
}

Sequence CalendarAnimator::PlayCollectStarAnimation(const Node& start, int starsCount)
{
    constexpr Vec2 starsOffset{0.3f, 0.3f};
    auto& effect = _pool->GetFromPool<CollectRuvuvovodStarEffect>(GetNode());
    const std::vector<Vec2> positions = Scatter(start.WorldCenter(), starsOffset, starsCount, _pool->RandomSource);
    return effect.PlayAnimation(positions, _bar->StarCounterTransform(), 1, {this, &CalendarAnimator::OnStarHit}, {})
        .OnKill(_pool->MakeReturnCallback(effect));
}

void CalendarAnimator::OnStarHit()
{
    if (_isOutdated)
        return;
    _bar->PlayProgressAnimation(_shownStars, _shownStars + 1);
    ++_shownStars;
}
