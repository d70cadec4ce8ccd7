#pragma once

#include "engine/tweens/Sequence.h"

class ProgressBar;
class SequenceProgressElementView;

// The row of chests at the top of the reward screen: those that were opened, this one, and those to come.
class RewardSequenceProgressController : public Component
{
public:
    // A longer row has no room, and is not shown.
    static constexpr int MaxLength = 10;

    static RewardSequenceProgressController& Build(Node& parent, const Place& place);

    // Position -1 hides the row. Otherwise it appears by itself and moves on to this chest.
    void Setup(int sequenceLength, int currentPosition);
    void OnReset();

    Sequence AnimateShow(float delay);
    Tween AnimateNextPosition(float seconds);
    Sequence AnimateOpen(float seconds);
    Sequence AnimateDone(float seconds);

private:
    void BuildElements(int count);
    SequenceProgressElementView& CurrentElement() const;
    // The share of the bar that leads to a position.
    float BarFillAt(int position) const;

    Ref<ProgressBar> _bar;
    std::vector<Ref<SequenceProgressElementView>> _elements;
    int _currentPosition = -1;
    Tween _showing;
};
