#pragma once

#include "engine/tweens/Sequence.h"
#include "kit/sound/SoundManager.h"

// Plays a sound unless it was played a moment ago, so that an effect on several letters at once is heard only once.
class SoundOnce
{
public:
    void Play(SoundManager& sounds, AudioName name)
    {
        if (!_cooldown.IsEnded())
            return;
        sounds.PlaySound(name);
        _cooldown = Sequence().AppendInterval(0.1f).SetUnscaled();
    }

private:
    Tween _cooldown;
};
