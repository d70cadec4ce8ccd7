#pragma once

#include <string>
#include <string_view>

std::string Gzip(std::string_view bytes);

// What is no complete gzip stream, or unpacks to more than the limit, is a FormatError.
std::string Gunzip(std::string_view packed, size_t limit);

inline bool IsGzip(std::string_view bytes)
{
    return bytes.starts_with("\x1f\x8b");
}
