#pragma once

#include "engine/tweens/Tween.h"

// Counts the points of the knowledge marathon on the label of its node, which shrinks while the number changes.
class MarathonGameScreenButtonAnimator : public Component
{
public:
    void Setup(int startScore);
    // Counts from the number currently shown to startValue + delta.
    Tween AnimateCounter(int startValue, int delta);

private:
    void OnTextUpdate(int value);
    void Punch();
    void UpdateScore();

    int _scoreCounter = 0;
    int _shownScore = 0;
    Tween _count;
    Tween _punch;
};
