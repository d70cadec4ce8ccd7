#pragma once

#include <cstddef>
#include <string>
#include <string_view>

// Texts are UTF-8; a letter, or character, is one code point. Broken bytes read as the replacement letter U+FFFD.

// Takes the next letter off the front of a text that is not empty.
char32_t TakeLetter(std::string_view& text);
void AppendLetter(std::string& text, char32_t letter);

std::u32string ToLetters(std::string_view text);
std::string FromLetters(std::u32string_view letters);
size_t CountCharacters(std::string_view text);

// Takes what a reader sees as one symbol off the front of a text that is not empty: a letter with its accents, or an
// emoji with all its parts.
std::string_view TakeSymbol(std::string_view& text);
// The nearest place between two symbols, from this place on. Places count letters.
size_t FindSymbolEnd(std::string_view text, size_t place);

// A part of the text, counted in letters. A part that reaches beyond the end is an error.
std::string Substring(std::string_view text, size_t first, size_t count);
std::string Substring(std::string_view text, size_t first);

// The first letters, or the whole text when it is shorter.
std::string GetFirstCharacters(std::string_view text, size_t count);

// Servers count a text in UTF-16 units: a letter beyond U+FFFF, such as an emoji, has two.
size_t CountUtf16Units(std::string_view text);
// As many whole letters from the beginning as fit into this many units.
std::string GetFirstUtf16Units(std::string_view text, size_t count);

// One letter always stays one letter: ß is its own upper case.
char32_t ToUpper(char32_t letter);
char32_t ToLower(char32_t letter);
std::string ToUpper(std::string_view text);
std::string ToLower(std::string_view text);

// The text with a capital at its front; an empty text is an error.
std::string FirstCharToUpper(std::string_view text);

bool EqualIgnoringCase(std::string_view a, std::string_view b);

// Negative when a comes first, 0 when only the case differs.
int CompareIgnoringCase(std::string_view a, std::string_view b);

// Whether one text becomes the other by leaving out exactly one letter.
bool HasIncorrectChar(std::string_view word, std::string_view otherWord);
