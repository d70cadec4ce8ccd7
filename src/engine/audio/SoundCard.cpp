#include "engine/audio/SoundCard.h"

#include <algorithm>
#include <atomic>
#include <condition_variable>
#include <cstdio>
#include <dlfcn.h>
#include <SDL2/SDL.h>
#include <thread>
#include <utility>

namespace
{
using Time = std::chrono::steady_clock;

constexpr std::chrono::seconds BetweenChecks{2};
// The system may start a sound server for each attempt, and that may fail each time.
constexpr std::chrono::seconds LongestPause{10};
constexpr std::chrono::seconds LongestDelay{1};
constexpr std::chrono::seconds LongestEnd{1};

void IgnoreMessage(const char*, int, const char*, int, const char*, ...) {}

// Without a sound card, the system's sound library fills the terminal with errors. The game prints a single line
// instead.
void SilenceSystemLibrary()
{
    using SetHandler = int (*)(decltype(&IgnoreMessage));
    // SDL 3 loads the library for itself only, so it is found by its name.
    void* const library = dlopen("libasound.so.2", RTLD_LAZY | RTLD_NOLOAD);
    if (void* setHandler = dlsym(library, "snd_lib_error_set_handler"))
        reinterpret_cast<SetHandler>(setHandler)(&IgnoreMessage);
}

// What the card plays.
struct Playback
{
    std::shared_ptr<::Mixer> Mixer;
    // When the card last asked for samples, or when the game began to wait for it.
    Time::time_point LastTime;

    void Read(float* samples, size_t frames)
    {
        const auto now = Time::now();
        // A server that hung asks again. Without this, all sounds since then would be heard at once.
        if (now - std::atomic_ref(LastTime).exchange(now) > LongestDelay)
            Mixer->Skip();
        Mixer->Mix(samples, frames);
    }
};

// Returns 0 when there is no card.
SDL_AudioDeviceID Open(const char* driver, Playback& playback)
{
    SDL_AudioSpec wanted{};
    wanted.freq = SampleRate;
    wanted.format = AUDIO_F32SYS;
    wanted.channels = 2;
    // A fiftieth of a second: a letter still sounds when the finger touches it, and a busy machine keeps up.
    wanted.samples = 1024;
    wanted.userdata = &playback;
    wanted.callback = [](void* playback, uint8_t* bytes, int size)
    { static_cast<Playback*>(playback)->Read(reinterpret_cast<float*>(bytes), size_t(size) / (2 * sizeof(float))); };
    const SDL_AudioDeviceID card =
        SDL_AudioInit(driver) == 0 ? SDL_OpenAudioDevice(nullptr, 0, &wanted, nullptr, 0) : 0;
    if (card != 0)
        SDL_PauseAudioDevice(card, 0);
    return card;
}

// Newer systems have SDL 3 behind SDL 2. There, a card still counts as playing after its sound server has ended. With
// PulseAudio it is then no longer listed; with PipeWire it no longer asks for samples.
bool IsLost(SDL_AudioDeviceID card, Playback& playback)
{
    SDL_version version;
    SDL_GetVersion(&version);
    const bool isSdl3 = version.patch >= 50;
    const auto lastTime = std::atomic_ref(playback.LastTime).load();
    return SDL_GetAudioDeviceStatus(card) == SDL_AUDIO_STOPPED ||
           (isSdl3 && (SDL_GetNumAudioDevices(0) == 0 || Time::now() - lastTime > BetweenChecks));
}
}

struct SoundCard::Wish
{
    std::mutex Mutex;
    std::condition_variable Changed;
    Playback Wanted;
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
        _wish->Wanted = {std::move(mixer), Time::now()};
    }
    _wish->Changed.notify_one();
}

void SoundCard::Run(Wish& wish)
{
    // The one before may still be waiting for its sound server, and the system's sound library serves only one.
    static std::mutex library;
    const std::lock_guard libraryLock(library);
    SilenceSystemLibrary();
    Playback playing;
    // 0 while there is none.
    SDL_AudioDeviceID card = 0;
    // The way to the card that has worked. Another one would take the card away from a sound server that restarts.
    std::string driver;
    std::chrono::seconds pause = BetweenChecks;
    std::unique_lock lock(wish.Mutex);
    while (!wish.IsOver)
    {
        const auto [wanted, wishTime] = wish.Wanted;
        lock.unlock();
        if (wanted != playing.Mixer || (wanted && IsLost(card, playing)))
        {
            const bool isFirstAttempt = wanted != playing.Mixer || card != 0;
            // Ends the connection to the sound server, too: it does not survive a restart of that server.
            SDL_AudioQuit();
            if (wanted != playing.Mixer)
                playing = {wanted, wishTime};
            card = wanted ? Open(driver.empty() ? nullptr : driver.c_str(), playing) : 0;
            pause = card != 0 || isFirstAttempt ? BetweenChecks : std::min(pause * 2, LongestPause);
            if (card != 0)
                driver = SDL_GetCurrentAudioDriver();
            else if (wanted && isFirstAttempt)
                std::fprintf(stderr, "There is no sound: %s\n", SDL_GetError());
            if (wanted && card == 0)
            {
                SDL_AudioQuit();
                // Sounds that nobody hears must not pile up.
                wanted->Skip();
            }
        }
        lock.lock();
        const auto hasChanged = [&] { return wish.IsOver || wish.Wanted.Mixer != playing.Mixer; };
        if (wanted)
            wish.Changed.wait_for(lock, pause, hasChanged);
        else
            wish.Changed.wait(lock, hasChanged);
    }
    SDL_AudioQuit();
}
