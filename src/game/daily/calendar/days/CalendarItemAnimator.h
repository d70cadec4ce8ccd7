#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Sequence.h"
#include "engine/tweens/Tween.h"

class SoundManager;

// Lets the day of its node appear, and its new stars.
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
