#pragma once

#include "base/objects/Object.h"

#include <string>
#include <string_view>
#include <unordered_map>

class TextResources;

// Writes Russian and Ukrainian names in Latin letters, for players who do not read Cyrillic ones.
class TranslitService : public Object
{
public:
    explicit TranslitService(const TextResources& resources);

    std::string TranslitString(std::string_view text) const;
    // Also translates the default name of Russian players into English.
    std::string TranslitPlayerName(std::string_view playerName) const;

private:
    // By lower-case letter.
    std::unordered_map<char32_t, std::string> _translations;
};
