#include "engine/journeys/SoundRecording.h"

#include <cmath>

namespace
{
constexpr uint32_t Channels = 2;
constexpr uint32_t BytesOfFrame = Channels * sizeof(float);

template <class T>
void Write(std::ofstream& file, T value)
{
    file.write(reinterpret_cast<const char*>(&value), sizeof(value));
}
}

SoundRecording::SoundRecording(Audio& audio, const std::filesystem::path& file)
    : _audio(audio),
      _file(file, std::ios::binary)
{
    if (!_file)
        throw std::runtime_error("cannot write " + file.string());
    _audio.StartMixer();
    WriteHeader();
}

SoundRecording::~SoundRecording()
{
    // Written again, because the length is known only now.
    _file.seekp(0);
    WriteHeader();
}

void SoundRecording::AddFrame(double seconds)
{
    const auto frames = size_t(std::lround(seconds * SampleRate));
    _samples.resize(frames * Channels);
    _audio.Mix(_samples.data(), frames);
    _file.write(reinterpret_cast<const char*>(_samples.data()), std::streamsize(frames * BytesOfFrame));
    _frames += uint32_t(frames);
}

void SoundRecording::WriteHeader()
{
    constexpr uint16_t floats = 3;
    const uint32_t bytes = _frames * BytesOfFrame;
    _file.write("RIFF", 4);
    Write(_file, uint32_t(36 + bytes));
    _file.write("WAVEfmt ", 8);
    Write(_file, uint32_t(16));
    Write(_file, floats);
    Write(_file, uint16_t(Channels));
    Write(_file, uint32_t(SampleRate));
    Write(_file, uint32_t(SampleRate * BytesOfFrame));
    Write(_file, uint16_t(BytesOfFrame));
    Write(_file, uint16_t(8 * sizeof(float)));
    _file.write("data", 4);
    Write(_file, bytes);
}
