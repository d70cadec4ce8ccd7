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
        std::shared_ptr<const Sound> SoundFile;
        float Volume = 1;
        bool IsLooping = false;
        // Plays on top of the source's main sound instead of replacing it.
        bool IsOneShot = false;
    };

    // Called by the game. Start replaces the source's main sound. Only the latest four instances of the same sound are
    // heard.
    void Start(Play play);
    void Stop(int source);
    void SetGain(int source, float gain);
    void Remove(int source);

    // Called by the sound card's thread, or by a listener that replaces the card. A frame is two samples.
    void Mix(float* samples, size_t frames);
    // Called by the same thread after a time in which nobody could listen: only loops go on.
    void Skip();

private:
    struct Voice
    {
        Mixer::Play Play;
        size_t Position = 0;
        std::unique_ptr<VorbisStream> Stream;
        // The current volume; negative until the voice starts.
        float Gain = -1;
        bool IsEnding = false;
        bool IsOver = false;
    };

    void Post(std::function<void()> command);
    void RunCommands();
    void StartVoice(Play play);
    void EndVoices(int source, bool withOneShots);
    bool MixVoice(Voice& voice, float* samples, size_t frames);
    static size_t Read(Voice& voice, int16_t* samples, size_t frames);

    std::mutex _mutex;
    std::vector<std::function<void()>> _commands;
    // Only the sound card's thread touches these.
    std::vector<std::function<void()>> _running;
    std::map<int, float> _gains;
    std::vector<Voice> _voices;
    std::vector<int16_t> _buffer;
};
