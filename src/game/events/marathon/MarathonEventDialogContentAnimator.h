#pragma once

#include "game/events/marathon/MarathonProgressElementView.h"
#include "game/rewards/inventory/GoodsCounters.h"

class ProgressBar;
class ScrollView;

// The ladder of the marathon, which scrolls sideways and replays the steps that were just paid.
class MarathonEventDialogContentAnimator : public Component
{
public:
    static MarathonEventDialogContentAnimator& Build(Node& parent, const Place& place, GoodsCounters counters);

    void Setup(const std::vector<MarathonStepModel>& steps, int score, float progress);
    // With nothing to replay it goes to the next step, unless the player has moved it himself.
    Sequence AnimateElements(float currentProgress, float progressElementsDelta);
    void SetScrollToElement(size_t elementId);

private:
    // Where it stands in the middle, or as near as the edges allow.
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
    // From the opening to the end of the replay; whatever moves the ladder at other times is the player.
    bool _isAnimating = true;
    bool _isScrolledByHand = false;
};
