#pragma once

#include "engine/audio/AudioSource.h"
#include "engine/tweens/Sequence.h"
#include "kit/sound/SoundTable.h"

class SoundPlayerSettings;

// Plays one sound of the game, as far as the player wants to hear it. Volume, mute flag and "stopped" are three states
// of their own: what has been faded out stays silent for a plain Play. The file is read when it is first played.
class AudioPlayer : public Object
{
public:
    AudioPlayer(Audio& audio, const SoundPlayerSettings& settings, const SoundRecord& sound);

    virtual void Play() = 0;
    virtual void Stop();

    void Mute() { Source.SetMuted(true); }
    void Unmute() { Source.SetMuted(false); }
    void ZeroVolume() { Source.SetVolume(0); }
    // Fades to silence, or to the full volume from where it is.
    Sequence Mute(float seconds, Ease ease);
    Sequence UnMute(float seconds, Ease ease);

    bool IsHeard() const { return Source.IsPlaying() && !Source.IsMuted() && Source.Volume() > 0; }

protected:
    AudioClip Clip() { return _audio.Load(_sound.File, _sound.Volume); }
    void Start();

    const SoundPlayerSettings& Settings;
    AudioSource Source;

private:
    Audio& _audio;
    const SoundRecord& _sound;
};

// Begins anew each time.
class SoundAudioPlayer : public AudioPlayer
{
public:
    using AudioPlayer::AudioPlayer;
    void Play() override;
};

// Each time sounds to its end, on top of the others.
class SeparateAudioPlayer : public AudioPlayer
{
public:
    using AudioPlayer::AudioPlayer;
    void Play() override;
    void Stop() override {}
};

// What is asked for again too soon is dropped.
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
    // In game time.
    double _nextTime = 0;
};

class MusicAudioPlayer : public AudioPlayer
{
public:
    using AudioPlayer::AudioPlayer;
    void Play() override;
    void Stop() override;
};
