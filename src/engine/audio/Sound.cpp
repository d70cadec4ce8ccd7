#include "engine/audio/Sound.h"

#include "base/errors/Errors.h"
#include "engine/audio/VorbisStream.h"

#include <string_view>

namespace
{
int64_t ReadNumber(std::string_view bytes, size_t offset, size_t size)
{
    uint64_t number = 0;
    for (size_t i = size; i-- > 0;)
        number = number << 8 | uint8_t(bytes.at(offset + i));
    return int64_t(number);
}
}

Sound::Sound(std::string name, std::string bytes) : _name(std::move(name)), _bytes(std::move(bytes))
{
    // The first page of the file holds the format, the last one the total number of samples.
    const size_t head = _bytes.find("\x01vorbis");
    const size_t lastPage = _bytes.rfind("OggS");
    if (head == _bytes.npos || _bytes.size() < head + 16 || _bytes.size() < lastPage + 14)
        throw FormatError(_name + " is no sound file");
    _channels = int(ReadNumber(_bytes, head + 11, 1));
    _frames = ReadNumber(_bytes, lastPage + 6, 8);
    if (ReadNumber(_bytes, head + 12, 4) != SampleRate || _channels < 1 || _channels > 2 || _frames <= 0)
        throw FormatError(_name + " needs one or two channels and 44,100 samples a second");
}

void Sound::Decode()
{
    if (!_bytes.empty())
    {
        VorbisStream stream(_bytes, _channels);
        std::vector<int16_t> samples(size_t(_frames * _channels));
        samples.resize(stream.Read(samples.data(), size_t(_frames)) * size_t(_channels));
        _samples = std::move(samples);
    }
    _isDecoded = true;
}
