#include "engine/audio/Audio.h"

#include "base/files/WholeFile.h"
#include "base/log/ExceptionLog.h"
#include "engine/audio/AudioSource.h"
#include "engine/frame/Wait.h"

#include <stdexcept>
#include <utility>

Audio::Audio(Clocks& clocks, std::filesystem::path folder) : _clocks(clocks), _folder(std::move(folder)) {}

void Audio::Open()
{
    if (!_card)
    {
        _card = std::make_unique<SoundCard>();
        StartMixer();
    }
    _card->Play(_mixer);
}

void Audio::Close()
{
    if (_card)
        _card->Play(nullptr);
}

void Audio::StartMixer()
{
    if (_mixer)
        return;
    _mixer = std::make_shared<Mixer>();
    for (const auto& [name, sound] : _sounds)
        Prepare(sound);
    for (AudioSource* source : _sources)
        source->StartOutput();
}

AudioClip Audio::Load(const std::string& name, float volume)
{
    auto& sound = _sounds[name];
    if (!sound)
    {
        sound = Read(name);
        if (_mixer)
            Prepare(sound);
    }
    return {sound, volume};
}

std::shared_ptr<Sound> Audio::Read(const std::string& name) const
{
    try
    {
        auto bytes = ReadWholeFile(_folder / (name + ".ogg"));
        if (!bytes)
            throw std::runtime_error("there is no sound " + name);
        return std::make_shared<Sound>(name, std::move(*bytes));
    }
    catch (...)
    {
        ExceptionLog::Write("audio", std::current_exception());
        return std::make_shared<Sound>(name);
    }
}

void Audio::Prepare(const std::shared_ptr<Sound>& sound) const
{
    if (sound->IsMusic() || sound->IsDecoded())
        return;
    // With a sound card, decoding must not hold up the game. A listener must get the same samples in every run.
    if (_card)
        RunOnWorker([sound] { sound->Decode(); });
    else
        sound->Decode();
}
