#pragma once

#include "engine/audio/Audio.h"

// Plays one clip at a time, and one-shots on top of it. Muting does not stop a sound: it continues unheard.
class AudioSource : public Object
{
public:
    explicit AudioSource(Audio& audio);
    ~AudioSource() override;

    // Takes effect with the next Play.
    void SetClip(AudioClip clip) { _clip = std::move(clip); }
    void SetLoop(bool isLooping) { _isLooping = isLooping; }

    float Volume() const { return _volume; }
    void SetVolume(float volume);
    bool IsMuted() const { return _isMuted; }
    void SetMuted(bool isMuted);

    // Starts from the beginning, also when it is playing.
    void Play();
    void Stop();
    bool IsPlaying() const;

    void PlayOneShot(const AudioClip& clip, float scale = 1);

private:
    friend class Audio;
    void StartOutput();
    void UpdateGain();
    void Report(const AudioClip& clip);

    Audio& _audio;
    int _id;
    AudioClip _clip;
    AudioClip _playing;
    bool _isPlayingLoop = false;
    double _startTime = 0;
    float _volume = 1;
    bool _isMuted = false;
    bool _isLooping = false;
};
