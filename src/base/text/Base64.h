#pragma once

#include <string>
#include <string_view>

// Bytes as text: the standard alphabet with padding, without line breaks.
namespace Base64
{
std::string Encode(std::string_view bytes);
// A text of another form is an error.
std::string Decode(std::string_view text);
}
