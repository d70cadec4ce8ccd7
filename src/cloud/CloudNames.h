#pragma once

#include <string_view>

// Whether a typed name or a stored id may be part of a path: 1 to 128 bytes of text without "/" or control characters,
// neither "." nor "..", and not beginning with "!" as the cloud's own documents do.
bool IsValidPathName(std::string_view text);

// 3 to 32 letters, digits, spaces, "_" or "-"; spaces at the ends do not count.
bool IsValidAccountName(std::string_view text);
// 8 to 128 characters.
bool IsValidPassPhrase(std::string_view text);

bool IsValidUtf8(std::string_view text);
