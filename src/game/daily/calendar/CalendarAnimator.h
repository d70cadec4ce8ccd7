#pragma once

#include "base/tasks/Task.h"
#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"
#include "game/daily/chests/RewardAnimator.h"

class CalendarItemController;
class CalendarModel;
class InputController;
class UIElementsPool;

// New stars appear on their day, fly to the bar and open its chest. Nothing can be touched meanwhile.
class CalendarAnimator : public Component
{
public:
    explicit CalendarAnimator(RewardAnimator& bar) : _bar(bar) {}
    void Construct();

    // starsBefore and starsAfter are the stars of the day before and after the level, monthStars those of the month
    // after it.
    Task<> StartLevelCompleteAnimation(
        CalendarItemController& day, int starsBefore, int starsAfter, int monthStars, Callback<> onComplete);

private:
    Sequence PlayCollectStarAnimation(const Node& start, int starsCount);
    void OnStarHit();

    Ref<RewardAnimator> _bar;
    Service<CalendarModel> _model;
    Service<UIElementsPool> _pool;
    Service<InputController> _input;
    int _shownStars = 0;
    // Another month was selected during the animation, for example by a restore from the cloud.
    bool _isOutdated = false;
};
