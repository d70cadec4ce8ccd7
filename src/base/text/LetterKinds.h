#pragma once

#include <string>
#include <string_view>

// What a code point is, in any alphabet.

bool IsLetter(char32_t letter);
// What words are made of: letters with their accents, digits, the underscore.
bool IsWordLetter(char32_t letter);
// Blanks of all widths, tabs and line ends.
bool IsWhiteSpace(char32_t letter);
// An accent or another mark that stands on the letter before it.
bool IsCombiningMark(char32_t letter);
// Whether anything is seen of the letter alone: no blank, accent or control character.
bool IsVisible(char32_t letter);
// Invisible letters that control the text, such as line ends and direction marks, but not the parts of emoji.
bool IsControlCharacter(char32_t letter);

// Without white space of any kind at its ends.
std::string TrimWhiteSpace(std::string_view text);
