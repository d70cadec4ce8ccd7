#pragma once

#include "game/events/marathon/MarathonProgressElementView.h"
#include "game/rewards/inventory/GoodsCounters.h"

class ProgressBar;
class ScrollView;

// The ladder of the marathon, which scrolls sideways and replays the steps whose rewards were just given.
class MarathonEventDialogContentAnimator : public Component
{
public:
    static MarathonEventDialogContentAnimator& Build(Node& parent, const Place& place, GoodsCounters counters);

    void Setup(const std::vector<MarathonStepModel>& steps, int score, float progress);
    // If there is nothing to replay, the ladder scrolls to the next step, unless the player has scrolled it.
    Sequence AnimateElements(float currentProgress, float progressElementsDelta);
    void SetScrollToElement(size_t elementId);

private:
    // The scroll position at which the step is in the middle, or as close to it as the edges allow.
    float CalculateScrollRectValue(size_t elementId) const;
    Tween AnimateScrollToElement(float from, float to, float duration);
    void AnimateGetReward(size_t elementId);
    void PlayFillSound();

    Service<SoundManager> _sounds;
    GoodsCounters _counters;
    Ref<ScrollView> _scroll;
    Ref<ProgressBar> _bar;
    std::vector<Ref<MarathonProgressElementView>> _elements;
    size_t _count = 0;
    // True from Setup until the replay has ended. At any other time, only the player scrolls the ladder.
    bool _isAnimating = true;
    bool _isScrolledByHand = false;
};
