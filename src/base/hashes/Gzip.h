#pragma once

#include <string>
#include <string_view>

std::string Gzip(std::string_view bytes);

// Throws a FormatError for an invalid or incomplete stream, and when it unpacks to more than the limit.
std::string Gunzip(std::string_view packed, size_t limit);

inline bool IsGzip(std::string_view bytes)
{
    return bytes.starts_with("\x1f\x8b");
}
