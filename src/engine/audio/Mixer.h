#pragma once

#include "engine/audio/Sound.h"
#include "engine/audio/VorbisStream.h"

#include <functional>
#include <map>
#include <mutex>

// Adds up all sounds. The game tells it what to play; the sound card's thread asks for the next samples.
// Loudness changes smoothly and loops join without a gap.
class Mixer
{
public:
    struct Play
    {
        int Source = 0;
        std::shared_ptr<const Sound> What;
        float Volume = 1;
        bool IsLooping = false;
        // Sounds on top of the source's own one, which goes on.
        bool IsOneShot = false;
    };

    // From the game. Playing replaces the source's own sound; of one sound the latest four are heard.
    void Start(Play play);
    void Stop(int source);
    void SetGain(int source, float gain);
    void Remove(int source);

    // From the sound card: frames of two samples each.
    void Mix(float* samples, size_t frames);

private:
    struct Voice
    {
        Mixer::Play Play;
        size_t Position = 0;
        std::unique_ptr<VorbisStream> Stream;
        // What is heard now; below 0 until it starts.
        float Gain = -1;
        bool IsEnding = false;
        bool IsOver = false;
    };

    void Post(std::function<void()> command);
    void Begin(Play play);
    void End(int source, bool withOneShots);
    bool AddVoice(Voice& voice, float* samples, size_t frames);
    static size_t Read(Voice& voice, int16_t* samples, size_t frames);

    std::mutex _mutex;
    std::vector<std::function<void()>> _commands;
    // Only the sound card's thread touches these.
    std::vector<std::function<void()>> _running;
    std::map<int, float> _gains;
    std::vector<Voice> _voices;
    std::vector<int16_t> _buffer;
};
