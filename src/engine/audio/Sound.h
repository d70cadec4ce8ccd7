#pragma once

#include <atomic>
#include <cstdint>
#include <memory>
#include <string>
#include <vector>

// Every sound of the game has this many samples a second.
constexpr int SampleRate = 44'100;

// One sound file. A short one is decoded as a whole when it is first needed; music is decoded while it plays.
class Sound
{
public:
    // Checks the file without decoding it. Throws a FormatError that says what is wrong.
    Sound(std::string name, std::string bytes);

    // A sound that is never heard, in place of a missing one.
    explicit Sound(std::string name) : _name(std::move(name)) {}

    const std::string& Name() const { return _name; }
    const std::string& Bytes() const { return _bytes; }
    int Channels() const { return _channels; }
    double Seconds() const { return double(_frames) / SampleRate; }
    bool IsMusic() const { return Seconds() > 10; }

    // Call this once. It may run on a worker thread.
    void Decode();
    bool IsDecoded() const { return _isDecoded; }
    // The whole sound, with interleaved channels. Valid once it is decoded.
    const std::vector<int16_t>& Samples() const { return _samples; }

private:
    std::string _name;
    std::string _bytes;
    int _channels = 1;
    int64_t _frames = 0;
    std::vector<int16_t> _samples;
    std::atomic<bool> _isDecoded = false;
};
