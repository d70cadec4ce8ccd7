#pragma once

#include <string>

// Saved data call Portuguese "pt", whatever its region.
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
