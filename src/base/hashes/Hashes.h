#pragma once

#include <string>
#include <string_view>

// The MD5 digest as 32 upper-case digits: a short name for a text, no protection.
std::string GetMD5(std::string_view text);

std::string ToBase64(std::string_view bytes);

// Spaces and line breaks are skipped; any other text that is not Base64 is an error.
std::string FromBase64(std::string_view encoded);
