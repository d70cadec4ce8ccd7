#pragma once

#include <cstddef>
#include <cstdint>
#include <memory>
#include <string_view>

struct OggVorbis_File;

// Decodes a sound piece by piece. The bytes of the file stay with the caller.
class VorbisStream
{
public:
    VorbisStream(std::string_view bytes, int channels);
    ~VorbisStream();

    // Returns how many frames were read; fewer than asked for means the end. A broken file ends early.
    size_t Read(int16_t* samples, size_t frames);
    void Rewind();

private:
    static size_t ReadBytes(void* target, size_t size, size_t count, void* self);
    static int Seek(void* self, int64_t offset, int origin);
    static long Tell(void* self);

    std::string_view _bytes;
    size_t _position = 0;
    size_t _channels;
    std::unique_ptr<OggVorbis_File> _file;
};
