#include "engine/audio/SoundCard.h"

#include <condition_variable>
#include <cstdio>
#include <dlfcn.h>
#include <SDL2/SDL.h>
#include <thread>

namespace
{
constexpr std::chrono::seconds BetweenChecks{2};
constexpr std::chrono::seconds LongestEnd{1};

void IgnoreMessage(const char*, int, const char*, int, const char*, ...) {}

// Without a sound card, the system's sound library fills the terminal with errors. The game prints a single line
// instead.
void SilenceSystemLibrary()
{
    using SetHandler = int (*)(decltype(&IgnoreMessage));
    if (void* setHandler = dlsym(RTLD_DEFAULT, "snd_lib_error_set_handler"))
        reinterpret_cast<SetHandler>(setHandler)(&IgnoreMessage);
}

// Returns 0 when there is no card.
SDL_AudioDeviceID Open(const char* driver, Mixer& mixer)
{
    SDL_AudioSpec wanted{};
    wanted.freq = SampleRate;
    wanted.format = AUDIO_F32SYS;
    wanted.channels = 2;
    // A fiftieth of a second: a letter still sounds when the finger touches it, and a busy machine keeps up.
    wanted.samples = 1024;
    wanted.userdata = &mixer;
    wanted.callback = [](void* mixer, uint8_t* bytes, int size)
    { static_cast<Mixer*>(mixer)->Mix(reinterpret_cast<float*>(bytes), size_t(size) / (2 * sizeof(float))); };
    const SDL_AudioDeviceID card =
        SDL_AudioInit(driver) == 0 ? SDL_OpenAudioDevice(nullptr, 0, &wanted, nullptr, 0) : 0;
    if (card != 0)
        SDL_PauseAudioDevice(card, 0);
    return card;
}
}

struct SoundCard::Wish
{
    std::mutex Mutex;
    std::condition_variable Changed;
    std::shared_ptr<::Mixer> Mixer;
    bool IsOver = false;
};

SoundCard::SoundCard() : _wish(std::make_shared<Wish>())
{
    std::packaged_task<void()> run([wish = _wish] { Run(*wish); });
    _end = run.get_future();
    std::thread(std::move(run)).detach();
}

SoundCard::~SoundCard()
{
    {
        const std::lock_guard lock(_wish->Mutex);
        _wish->IsOver = true;
    }
    _wish->Changed.notify_one();
    // A sound server that hangs must not keep the game from ending.
    _end.wait_for(LongestEnd);
}

void SoundCard::Play(std::shared_ptr<Mixer> mixer)
{
    {
        const std::lock_guard lock(_wish->Mutex);
        _wish->Mixer = std::move(mixer);
    }
    _wish->Changed.notify_one();
}

void SoundCard::Run(Wish& wish)
{
    SilenceSystemLibrary();
    std::shared_ptr<Mixer> playing;
    // 0 while there is none.
    SDL_AudioDeviceID card = 0;
    // The way to the card that has worked. Another one would take the card away from a sound server that restarts.
    std::string driver;
    std::unique_lock lock(wish.Mutex);
    while (!wish.IsOver)
    {
        const std::shared_ptr<Mixer> wanted = wish.Mixer;
        lock.unlock();
        if (wanted != playing || (playing && SDL_GetAudioDeviceStatus(card) == SDL_AUDIO_STOPPED))
        {
            const bool isFirstAttempt = wanted != playing || card != 0;
            // Ends the connection to the sound server, too: it does not survive a restart of that server.
            SDL_AudioQuit();
            playing = wanted;
            card = playing ? Open(driver.empty() ? nullptr : driver.c_str(), *playing) : 0;
            if (card != 0)
                driver = SDL_GetCurrentAudioDriver();
            else if (playing && isFirstAttempt)
                std::fprintf(stderr, "There is no sound: %s\n", SDL_GetError());
            // Unheard sounds pass as well. Otherwise they would all be heard at once when the card is back.
            if (playing && card == 0)
                Open("dummy", *playing);
        }
        lock.lock();
        const auto hasChanged = [&] { return wish.IsOver || wish.Mixer != playing; };
        if (playing)
            wish.Changed.wait_for(lock, BetweenChecks, hasChanged);
        else
            wish.Changed.wait(lock, hasChanged);
    }
    SDL_AudioQuit();
}
