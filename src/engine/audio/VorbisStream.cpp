#include "engine/audio/VorbisStream.h"

#include <algorithm>
#include <cstdio>
#include <cstring>
#include <vorbis/vorbisfile.h>

VorbisStream::VorbisStream(std::string_view bytes, int channels)
    : _bytes(bytes),
      _channels(size_t(channels)),
      _file(std::make_unique<OggVorbis_File>())
{
    const ov_callbacks callbacks{&VorbisStream::ReadBytes, &VorbisStream::Seek, nullptr, &VorbisStream::Tell};
    if (ov_open_callbacks(this, _file.get(), nullptr, 0, callbacks) != 0)
        _file.reset();
}

VorbisStream::~VorbisStream()
{
    if (_file)
        ov_clear(_file.get());
}

size_t VorbisStream::Read(int16_t* samples, size_t frames)
{
    const size_t frameSize = _channels * sizeof(int16_t);
    size_t done = 0;
    while (_file && done < frames)
    {
        char* target = reinterpret_cast<char*>(samples) + done * frameSize;
        int section = 0;
        const long count = ov_read(_file.get(), target, int((frames - done) * frameSize), 0, 2, 1, &section);
        if (count <= 0)
            break;
        done += size_t(count) / frameSize;
    }
    return done;
}

void VorbisStream::Rewind()
{
    if (_file)
        ov_pcm_seek(_file.get(), 0);
}

size_t VorbisStream::ReadBytes(void* target, size_t size, size_t count, void* self)
{
    auto& stream = *static_cast<VorbisStream*>(self);
    const size_t wanted = std::min(size * count, stream._bytes.size() - stream._position);
    std::memcpy(target, stream._bytes.data() + stream._position, wanted);
    stream._position += wanted;
    return wanted / size;
}

int VorbisStream::Seek(void* self, int64_t offset, int origin)
{
    auto& stream = *static_cast<VorbisStream*>(self);
    const int64_t size = int64_t(stream._bytes.size());
    const int64_t start = origin == SEEK_SET ? 0 : origin == SEEK_CUR ? int64_t(stream._position) : size;
    if (start + offset < 0 || start + offset > size)
        return -1;
    stream._position = size_t(start + offset);
    return 0;
}

long VorbisStream::Tell(void* self)
{
    return long(static_cast<VorbisStream*>(self)->_position);
}
