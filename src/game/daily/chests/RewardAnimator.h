#pragma once

#include "base/tasks/Task.h"
#include "engine/nodes/Component.h"
#include "engine/tweens/Tween.h"
#include "game/daily/chests/RewardTargetAnimator.h"
#include "game/daily/chests/RewardTargetController.h"

class SoundManager;

// Lets the bar of stars grow, and shows the chest that has just opened.
class RewardAnimator : public Component
{
public:
    explicit RewardAnimator(MonthGoodsTargets targets) : _targets(std::move(targets)) {}

    // Null when no chest has opened.
    void Setup(RewardTargetController* targetToUnlock) { _targetToUnlock = targetToUnlock; }
    Node& StarCounterTransform() const;

    // The bar as it was with so many stars.
    void SetStarProgress(int stars);
    void PlayProgressAnimation(int starsBefore, int starsAfter);
    // Ends when the goods have landed; the call comes when the dialog of the find has closed, too.
    Task<> PlayUnlockAnimation(Callback<> onComplete);
    // Chests and counters show what the player has, whatever has not been seen flying.
    void ShowState();

private:
    void ShowProgress(float stars);

    MonthGoodsTargets _targets;
    Ref<RewardTargetController> _targetToUnlock;
    Service<SoundManager> _sounds;
    Tween _progressAnimation;
    float _currentProgress = 0;
};
