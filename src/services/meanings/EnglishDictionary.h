#pragma once

#include <string>
#include <vector>

// Reads the files of the package wordnet-base where they lie.
namespace EnglishDictionary
{
bool IsInstalled();
// Up to two sentences about a word in lower case, which may be inflected. Names, abbreviations and what would offend
// are left out.
std::vector<std::string> CommonestSenses(const std::string& word);
}
