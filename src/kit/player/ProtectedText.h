#pragma once

#include <string>
#include <string_view>

// Saved values that shall not be changed with a text editor: a marker and the value, as Base64.
namespace ProtectedText
{
std::string Encode(std::string_view value);
// Empty when the text lacks the marker; a text that is no Base64 is an error.
std::string Decode(std::string_view text);
// The number behind the marker, or the default when there is none; anything but a number is an error.
int DecodeInt(std::string_view text, int defaultValue);
}
