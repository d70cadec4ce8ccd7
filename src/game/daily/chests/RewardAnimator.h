#pragma once

#include "base/tasks/Task.h"
#include "engine/nodes/Component.h"
#include "engine/tweens/Tween.h"
#include "game/daily/chests/RewardTargetAnimator.h"
#include "game/daily/chests/RewardTargetController.h"

class SoundManager;

// Animates the month's bar of stars, and the chest that has just opened.
class RewardAnimator : public Component
{
public:
    explicit RewardAnimator(MonthGoodsTargets targets) : _targets(std::move(targets)) {}

    // Null when no chest has opened.
    void Setup(RewardTargetController* targetToUnlock) { _targetToUnlock = targetToUnlock; }
    Node& StarCounterTransform() const;

    // Shows the bar as it was with this many stars.
    void SetStarProgress(int stars);
    void PlayProgressAnimation(int starsBefore, int starsAfter);
    // Completes when the goods have landed. onComplete is called later, once the dialog about the find has closed.
    Task<> PlayUnlockAnimation(Callback<> onComplete);
    // Shows at once what the player owns, even if it was never seen flying.
    void ShowState();

private:
    void ShowProgress(float stars);

    MonthGoodsTargets _targets;
    Ref<RewardTargetController> _targetToUnlock;
    Service<SoundManager> _sounds;
    Tween _progressAnimation;
    float _currentProgress = 0;
};
