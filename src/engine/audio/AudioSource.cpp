#include "engine/audio/AudioSource.h"

#include <algorithm>

AudioSource::AudioSource(Audio& audio) : _audio(audio), _id(++audio._lastSource)
{
    _audio._sources.push_back(this);
    UpdateGain();
}

AudioSource::~AudioSource()
{
    std::erase(_audio._sources, this);
    if (Mixer* output = _audio._mixer.get())
        output->Remove(_id);
}

void AudioSource::StartOutput()
{
    UpdateGain();
    if (IsPlaying())
        _audio._mixer->Start({_id, _playing.SoundFile, _playing.Volume, _isPlayingLoop});
}

void AudioSource::SetVolume(float volume)
{
    _volume = std::clamp(volume, 0.0f, 1.0f);
    UpdateGain();
}

void AudioSource::SetMuted(bool isMuted)
{
    _isMuted = isMuted;
    UpdateGain();
}

void AudioSource::UpdateGain()
{
    if (Mixer* output = _audio._mixer.get())
        output->SetGain(_id, _isMuted ? 0 : _volume);
}

void AudioSource::Play()
{
    if (!_clip.SoundFile)
        return;
    _playing = _clip;
    _isPlayingLoop = _isLooping;
    _startTime = _audio._clocks.RealTime();
    if (Mixer* output = _audio._mixer.get())
        output->Start({_id, _clip.SoundFile, _clip.Volume, _isLooping});
    Report(_clip);
}

void AudioSource::Report(const AudioClip& clip)
{
    if (!_isMuted && _volume > 0)
        _audio.OnSound(clip.SoundFile->Name());
}

void AudioSource::Stop()
{
    _playing = {};
    if (Mixer* output = _audio._mixer.get())
        output->Stop(_id);
}

bool AudioSource::IsPlaying() const
{
    if (!_playing.SoundFile || _playing.SoundFile->Seconds() <= 0)
        return false;
    return _isPlayingLoop || _audio._clocks.RealTime() - _startTime < _playing.SoundFile->Seconds();
}

void AudioSource::PlayOneShot(const AudioClip& clip, float scale)
{
    if (!clip.SoundFile)
        return;
    if (Mixer* output = _audio._mixer.get())
        output->Start({_id, clip.SoundFile, clip.Volume * scale, false, true});
    Report(clip);
}
