#pragma once

#include "engine/audio/AudioSource.h"
#include "engine/tweens/Sequence.h"
#include "kit/sound/SoundTable.h"

class SoundPlayerSettings;

// Plays one sound of the game, unless the player has switched it off. Volume, mute flag and playing are independent:
// after a fade-out the sound stays silent, even if Play is called. The file is read when it is first played.
class AudioPlayer : public Object
{
public:
    AudioPlayer(Audio& audio, const SoundPlayerSettings& settings, const SoundRecord& sound);

    virtual void Play() = 0;
    virtual void Stop();

    void Mute() { Source.SetMuted(true); }
    void Unmute() { Source.SetMuted(false); }
    void ZeroVolume() { Source.SetVolume(0); }
    // Fade from the current volume to silence, or to full volume.
    Sequence Mute(float seconds, Ease ease);
    Sequence UnMute(float seconds, Ease ease);

    bool IsAudible() const { return Source.IsPlaying() && !Source.IsMuted() && Source.Volume() > 0; }

protected:
    AudioClip Clip() { return _audio.Load(_sound.File, _sound.Volume); }
    void Start();

    const SoundPlayerSettings& Settings;
    AudioSource Source;

private:
    Audio& _audio;
    const SoundRecord& _sound;
};

// Every Play starts the sound from the beginning.
class SoundAudioPlayer : public AudioPlayer
{
public:
    using AudioPlayer::AudioPlayer;
    void Play() override;
};

// Every Play sounds to its end, on top of earlier ones.
class SeparateAudioPlayer : public AudioPlayer
{
public:
    using AudioPlayer::AudioPlayer;
    void Play() override;
    void Stop() override {}
};

// Ignores a Play that comes too soon after the last one.
class WaitingRepeatAudioPlayer : public SoundAudioPlayer
{
public:
    WaitingRepeatAudioPlayer(
        Audio& audio, const SoundPlayerSettings& settings, const SoundRecord& sound, const Clocks& clocks,
        double repeatDelay);
    void Play() override;

private:
    const Clocks& _clocks;
    double _repeatDelay;
    // The game time, in seconds, from which the sound may be played again.
    double _nextTime = 0;
};

class MusicAudioPlayer : public AudioPlayer
{
public:
    using AudioPlayer::AudioPlayer;
    void Play() override;
    void Stop() override;
};
