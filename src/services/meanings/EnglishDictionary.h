#pragma once

#include <string>
#include <string_view>
#include <vector>

// Reads the English dictionary that is installed on this machine.
namespace EnglishDictionary
{
bool IsInstalled();
// Returns up to two sentences about a word in lower case, which may be inflected. Leaves out names, abbreviations and
// offensive meanings. The lines of usualSenses are those of content/words/meanings.txt.
std::vector<std::string> CommonestSenses(const std::string& word, std::string_view usualSenses);
}
