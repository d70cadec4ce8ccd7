#pragma once

#include <string>
#include <vector>

// Reads the English dictionary that is installed on this machine.
namespace EnglishDictionary
{
bool IsInstalled();
// Returns up to two sentences about a word in lower case, which may be inflected. Leaves out names, abbreviations and
// offensive meanings.
std::vector<std::string> CommonestSenses(const std::string& word);
}
