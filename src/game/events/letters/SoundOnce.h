#pragma once

#include "engine/tweens/Sequence.h"
#include "kit/sound/SoundManager.h"

// Plays a sound unless it did so a moment ago: what happens on several letters at once is heard once.
class SoundOnce
{
public:
    void Play(SoundManager& sounds, AudioName name)
    {
        if (!_silence.IsEnded())
            return;
        sounds.PlaySound(name);
        _silence = Sequence().AppendInterval(0.1f).SetUnscaled();
    }

private:
    Tween _silence;
};
