#include "kit/sound/ArrayAudioPlayer.h"

#include "base/log/Dbg.h"
#include "kit/sound/SoundManager.h"

void ArrayAudioPlayer::PlayRandomSound()
{
    if (_names.empty())
        return Dbg::LogError("[Sound System] Try to play random audio from empty AudioSource's Array!");
    PlaySoundByIndex(_random.Range(0, int(_names.size())));
}

void ArrayAudioPlayer::PlaySoundByIndex(int index)
{
    if (index >= 0 && index < int(_names.size()))
        _sounds.PlaySound(_names[size_t(index)]);
    else
        Dbg::LogError("[Sound System] Try to play audio by index which out of range AudioSource's Array!");
}
