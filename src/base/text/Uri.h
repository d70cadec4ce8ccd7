#pragma once

#include <string>
#include <string_view>

// Makes a text safe as a part of an address: all but ASCII letters, digits and "-._~" is percent-encoded.
std::string EscapeUri(std::string_view text);
