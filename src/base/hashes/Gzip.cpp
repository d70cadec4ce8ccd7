#include "base/hashes/Gzip.h"

#include "base/errors/Errors.h"

#define ZLIB_CONST
#include <memory>
#include <zlib.h>

namespace
{
// The largest window; 16 selects the header and trailer of gzip.
constexpr int GzipWindowBits = 15 + 16;

// Ends the stream on every way out of a function.
using StreamEnd = std::unique_ptr<z_stream, int (*)(z_stream*)>;

z_stream MakeStream(std::string_view input)
{
    z_stream stream{};
    stream.next_in = reinterpret_cast<const Bytef*>(input.data());
    stream.avail_in = uInt(input.size());
    return stream;
}
}

std::string Gzip(std::string_view bytes)
{
    z_stream stream = MakeStream(bytes);
    if (deflateInit2(&stream, Z_DEFAULT_COMPRESSION, Z_DEFLATED, GzipWindowBits, 8, Z_DEFAULT_STRATEGY) != Z_OK)
        throw std::bad_alloc();
    const StreamEnd end(&stream, &deflateEnd);
    std::string packed(deflateBound(&stream, bytes.size()), '\0');
    stream.next_out = reinterpret_cast<Bytef*>(packed.data());
    stream.avail_out = uInt(packed.size());
    if (deflate(&stream, Z_FINISH) != Z_STREAM_END)
        throw InvalidState("the bytes cannot be packed");
    packed.resize(stream.total_out);
    return packed;
}

std::string Gunzip(std::string_view packed, size_t limit)
{
    z_stream stream = MakeStream(packed);
    if (inflateInit2(&stream, GzipWindowBits) != Z_OK)
        throw std::bad_alloc();
    const StreamEnd end(&stream, &inflateEnd);
    std::string bytes;
    for (int status = Z_OK; status != Z_STREAM_END;)
    {
        char part[16384];
        stream.next_out = reinterpret_cast<Bytef*>(part);
        stream.avail_out = sizeof(part);
        status = inflate(&stream, Z_NO_FLUSH);
        if (status != Z_OK && status != Z_STREAM_END)
            throw FormatError("the bytes are no gzip stream");
        bytes.append(part, sizeof(part) - stream.avail_out);
        if (bytes.size() > limit)
            throw FormatError("the gzip stream unpacks to more than is allowed");
    }
    return bytes;
}
