#include "engine/audio/Mixer.h"

#include <algorithm>

namespace
{
constexpr int MaxOfOneSound = 4;
}

void Mixer::Post(std::function<void()> command)
{
    const std::lock_guard lock(_mutex);
    _commands.push_back(std::move(command));
}

void Mixer::Start(Play play)
{
    Post([this, play = std::move(play)] { StartVoice(play); });
}

void Mixer::Stop(int source)
{
    Post([this, source] { EndVoices(source, true); });
}

void Mixer::SetGain(int source, float gain)
{
    Post([this, source, gain] { _gains[source] = gain; });
}

void Mixer::Remove(int source)
{
    Post(
        [this, source]
        {
            EndVoices(source, true);
            _gains.erase(source);
        });
}

void Mixer::StartVoice(Play play)
{
    if (!play.IsOneShot)
        EndVoices(play.Source, false);
    int count = 0;
    for (auto voice = _voices.rbegin(); voice != _voices.rend(); ++voice)
        if (voice->Play.SoundFile == play.SoundFile && !voice->IsEnding && ++count >= MaxOfOneSound)
            voice->IsEnding = true;
    _voices.emplace_back().Play = std::move(play);
}

void Mixer::EndVoices(int source, bool withOneShots)
{
    for (Voice& voice : _voices)
        if (voice.Play.Source == source && (withOneShots || !voice.Play.IsOneShot))
            voice.IsEnding = true;
}

void Mixer::RunCommands()
{
    {
        const std::lock_guard lock(_mutex);
        _running.swap(_commands);
    }
    for (const auto& command : _running)
        command();
    _running.clear();
}

void Mixer::Skip()
{
    RunCommands();
    std::erase_if(_voices, [](const Voice& voice) { return voice.IsEnding || !voice.Play.IsLooping; });
}

void Mixer::Mix(float* samples, size_t frames)
{
    RunCommands();
    std::fill_n(samples, frames * 2, 0.0f);
    for (Voice& voice : _voices)
        voice.IsOver = !MixVoice(voice, samples, frames);
    std::erase_if(_voices, [](const Voice& voice) { return voice.IsOver; });
    for (size_t i = 0; i < frames * 2; ++i)
        samples[i] = std::clamp(samples[i], -1.0f, 1.0f);
}

// Returns false when the voice has ended.
bool Mixer::MixVoice(Voice& voice, float* samples, size_t frames)
{
    const Sound& sound = *voice.Play.SoundFile;
    if (!sound.IsMusic() && !sound.IsDecoded())
        return !voice.IsEnding;
    const auto source = _gains.find(voice.Play.Source);
    const float wanted = voice.IsEnding || source == _gains.end() ? 0 : source->second * voice.Play.Volume;
    if (voice.Gain < 0)
        voice.Gain = wanted;

    const size_t channels = size_t(sound.Channels());
    _buffer.resize(frames * channels);
    const size_t count = Read(voice, _buffer.data(), frames);
    const float step = (wanted - voice.Gain) / float(frames);
    for (size_t i = 0; i < count; ++i)
    {
        const float gain = (voice.Gain + step * float(i + 1)) / 32768;
        samples[i * 2] += float(_buffer[i * channels]) * gain;
        samples[i * 2 + 1] += float(_buffer[i * channels + channels - 1]) * gain;
    }
    voice.Gain = wanted;
    return count == frames && !voice.IsEnding;
}

size_t Mixer::Read(Voice& voice, int16_t* samples, size_t frames)
{
    const Sound& sound = *voice.Play.SoundFile;
    const size_t channels = size_t(sound.Channels());
    if (sound.IsMusic() && !voice.Stream)
        voice.Stream = std::make_unique<VorbisStream>(sound.Bytes(), sound.Channels());
    for (size_t done = 0;;)
    {
        size_t count = 0;
        if (voice.Stream)
        {
            count = voice.Stream->Read(samples + done * channels, frames - done);
        }
        else
        {
            count = std::min(frames - done, sound.Samples().size() / channels - voice.Position);
            std::copy_n(
                sound.Samples().data() + voice.Position * channels, count * channels, samples + done * channels);
        }
        voice.Position += count;
        done += count;
        if (done == frames || !voice.Play.IsLooping || voice.Position == 0)
            return done;
        voice.Position = 0;
        if (voice.Stream)
            voice.Stream->Rewind();
    }
}
