#pragma once

#include <string>
#include <string_view>

class Label;

// Clean everything that other players have written with these functions before it appears on the screen. Never save or
// send the cleaned copy. Control and direction characters are removed, as are more than two accents on a letter.

// Returns a single line. As an argument of one of our texts it also needs a label with SetPlain(true).
std::string CleanUntrustedName(std::string_view text);
// Keeps up to five line breaks; further ones become spaces.
std::string CleanUntrustedText(std::string_view text);

// Shows the text on one line, which ends in "…" if it is too long. Markup is shown as typed.
void SetUntrustedName(Label& label, std::string_view text);
// The same on as many lines as the text needs; Label::PreferredSize(width) returns their height.
void SetUntrustedText(Label& label, std::string_view text);
