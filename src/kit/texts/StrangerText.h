#pragma once

#include <string>
#include <string_view>

class Label;

// Whatever another player has written passes here on its way to the screen, and only there: a cleaned copy must never
// be written back. Control and direction characters are dropped, and accents beyond two on one letter.

// In one line. As the argument of one of our texts it also needs a label with SetPlain(true).
std::string CleanStrangerName(std::string_view text);
// Line ends beyond five are blanks.
std::string CleanStrangerText(std::string_view text);

// As typed, in one line that ends in "…" when it must.
void SetStrangerName(Label& label, std::string_view text);
// As typed, in as many lines as it needs; Label::PreferredSize(width) tells how high that is.
void SetStrangerText(Label& label, std::string_view text);
