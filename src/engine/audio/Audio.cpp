#include "engine/audio/Audio.h"

#include "base/files/WholeFile.h"
#include "base/log/ExceptionLog.h"
#include "engine/audio/AudioSource.h"
#include "engine/frame/Wait.h"

#include <cstdio>
#include <dlfcn.h>
#include <SDL.h>
#include <stdexcept>
#include <utility>

namespace
{
// An attempt before the sound server is ready would freeze the game until then.
constexpr double ServerStartSeconds = 2;

void IgnoreMessage(const char*, int, const char*, int, const char*, ...) {}

// Without a sound card, the system's sound library fills the terminal with errors. The game prints a single line
// instead.
void SilenceSystemLibrary()
{
    using SetHandler = int (*)(decltype(&IgnoreMessage));
    if (void* setHandler = dlsym(RTLD_DEFAULT, "snd_lib_error_set_handler"))
        reinterpret_cast<SetHandler>(setHandler)(&IgnoreMessage);
}
}

Audio::Audio(Clocks& clocks, std::filesystem::path folder) : _clocks(clocks), _folder(std::move(folder)) {}

Audio::~Audio()
{
    Close();
}

void Audio::Close()
{
    // Ends the connection to the desktop's sound server, too: it does not survive a restart of that server.
    if (std::exchange(_device, 0) != 0)
        SDL_QuitSubSystem(SDL_INIT_AUDIO);
}

Task<> Audio::Reopen()
{
    Close();
    // Otherwise all sounds of the next seconds would be heard at once.
    _mixer.reset();
    // A server that stays away longer is tried again, each time after twice as long.
    for (double seconds = ServerStartSeconds; _device == 0; seconds *= 2)
    {
        co_await Wait::Seconds(seconds);
        Open();
    }
}

void Audio::Open()
{
    if (_device != 0)
        return;
    const bool isNew = !_mixer;
    if (isNew)
        _mixer = std::make_unique<Mixer>();
    SDL_AudioSpec wanted{};
    wanted.freq = SampleRate;
    wanted.format = AUDIO_F32SYS;
    wanted.channels = 2;
    // A fiftieth of a second: a letter still sounds when the finger touches it, and a busy machine keeps up.
    wanted.samples = 1024;
    wanted.userdata = _mixer.get();
    wanted.callback = [](void* mixer, uint8_t* bytes, int size)
    { static_cast<Mixer*>(mixer)->Mix(reinterpret_cast<float*>(bytes), size_t(size) / (2 * sizeof(float))); };
    SilenceSystemLibrary();
    const bool hasDriver = SDL_InitSubSystem(SDL_INIT_AUDIO) == 0;
    _device = hasDriver ? SDL_OpenAudioDevice(nullptr, 0, &wanted, nullptr, 0) : 0;
    if (_device == 0)
    {
        std::fprintf(stderr, "There is no sound: %s\n", SDL_GetError());
        // Ending a subsystem that never started would also end the events that the window uses.
        if (hasDriver)
            SDL_QuitSubSystem(SDL_INIT_AUDIO);
        _mixer.reset();
        return;
    }
    if (isNew)
        StartOutput();
    SDL_PauseAudioDevice(_device, 0);
}

void Audio::OpenWithoutDevice()
{
    if (_mixer)
        return;
    _mixer = std::make_unique<Mixer>();
    StartOutput();
}

void Audio::StartOutput()
{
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
    if (_device != 0)
        RunOnWorker([sound] { sound->Decode(); });
    else
        sound->Decode();
}
