#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"
#include "engine/tweens/Tween.h"

class SoundManager;

// Animates how a day of the calendar appears, and how it gains stars.
class CalendarItemAnimator : public Component
{
public:
    void Appear();
    void PlayAppearAnimation(float delay);
    Sequence PlayStarsAnimation(int starsBefore, int starsAfter);

private:
    Service<SoundManager> _sounds;
    Tween _appearing;
};
