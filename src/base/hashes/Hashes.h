#pragma once

#include <cstdint>
#include <string>
#include <string_view>

// The MD5 digest as 32 upper-case digits: a short name for a text, no protection.
std::string GetMD5(std::string_view text);
// The 32-bit FNV-1a hash of a text, fed with whole UTF-16 units instead of bytes: the same number on every device.
uint32_t GetFnv1a(std::string_view text);

std::string ToBase64(std::string_view bytes);

// Spaces and line breaks are skipped; any other text that is not Base64 is an error.
std::string FromBase64(std::string_view encoded);
