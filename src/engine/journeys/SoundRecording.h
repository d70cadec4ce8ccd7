#pragma once

#include "engine/audio/Audio.h"

#include <fstream>

// Writes what the player would hear into a WAV file, frame by frame of the game.
class SoundRecording
{
public:
    SoundRecording(Audio& audio, const std::filesystem::path& file);
    ~SoundRecording();

    void AddFrame(double seconds);

private:
    void WriteHeader();

    Audio& _audio;
    std::ofstream _file;
    uint32_t _frames = 0;
    std::vector<float> _samples;
};
