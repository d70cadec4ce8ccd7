#include "kit/sound/AudioPlayer.h"

AudioPlayer::AudioPlayer(Audio& audio, const PlayerSettings& player, const SoundRecord& sound)
    : Player(player),
      Clip(audio.Load(sound.File, sound.Volume)),
      Source(audio)
{
    Source.SetClip(Clip);
    Source.SetLoop(sound.Kind == SoundKind::Looping || sound.Kind == SoundKind::Music);
}

void AudioPlayer::Stop()
{
    Source.Stop();
}

Sequence AudioPlayer::Mute(float seconds, Ease ease)
{
    Sequence fade;
    fade.Append(Tween::Value(&Source, &AudioSource::Volume, 0, seconds, &AudioSource::SetVolume).SetEase(ease))
        .AppendCallback(this, [](AudioPlayer& self) { self.Mute(); });
    return fade;
}

Sequence AudioPlayer::UnMute(float seconds, Ease ease)
{
    Sequence fade;
    fade.AppendCallback(this, [](AudioPlayer& self) { self.Unmute(); })
        .Append(Tween::Value(&Source, &AudioSource::Volume, 1, seconds, &AudioSource::SetVolume).SetEase(ease));
    return fade;
}

void SoundAudioPlayer::Play()
{
    if (!Player.IsSoundMuted)
        Source.Play();
}

void SeparateAudioPlayer::Play()
{
    if (!Player.IsSoundMuted)
        Source.PlayOneShot(Clip);
}

WaitingRepeatAudioPlayer::WaitingRepeatAudioPlayer(
    Audio& audio, const PlayerSettings& player, const SoundRecord& sound, const Clocks& clocks, double repeatDelay)
    : SoundAudioPlayer(audio, player, sound),
      _clocks(clocks),
      _repeatDelay(repeatDelay)
{
}

void WaitingRepeatAudioPlayer::Play()
{
    if (_clocks.Time() < _nextTime)
        return;
    SoundAudioPlayer::Play();
    _nextTime = _clocks.Time() + _repeatDelay;
}

void MusicAudioPlayer::Play()
{
    if (Player.IsMusicMuted)
        return;
    Source.Play();
    Unmute();
}

void MusicAudioPlayer::Stop()
{
    Source.Stop();
    Mute();
}
