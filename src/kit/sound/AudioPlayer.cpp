#include "kit/sound/AudioPlayer.h"

#include "kit/sound/SoundPlayerSettings.h"

AudioPlayer::AudioPlayer(Audio& audio, const SoundPlayerSettings& settings, const SoundRecord& sound)
    : Settings(settings),
      Source(audio),
      _audio(audio),
      _sound(sound)
{
    Source.SetLoop(sound.Kind == SoundKind::Looping || sound.Kind == SoundKind::Music);
}

void AudioPlayer::Start()
{
    Source.SetClip(Clip());
    Source.Play();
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
    if (!Settings.IsSoundMuted)
        Start();
}

void SeparateAudioPlayer::Play()
{
    if (!Settings.IsSoundMuted)
        Source.PlayOneShot(Clip());
}

WaitingRepeatAudioPlayer::WaitingRepeatAudioPlayer(
    Audio& audio, const SoundPlayerSettings& settings, const SoundRecord& sound, const Clocks& clocks,
    double repeatDelay)
    : SoundAudioPlayer(audio, settings, sound),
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
    if (Settings.IsMusicMuted)
        return;
    Start();
    Unmute();
}

void MusicAudioPlayer::Stop()
{
    Source.Stop();
    Mute();
}
