#pragma once

#include <string>

// Converts between language codes and the names in saved data, which use "pt" for "pt-pt".
namespace GameLanguageMap
{
inline std::string ToGameCode(const std::string& languageCode)
{
    return languageCode == "pt-pt" ? "pt" : languageCode;
}

inline std::string ToOriginalCode(const std::string& localeName)
{
    return localeName == "pt" ? "pt-pt" : localeName;
}
}
