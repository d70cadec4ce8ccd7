#include "kit/texts/TranslitService.h"

#include "base/text/Letters.h"
#include "base/text/Split.h"
#include "engine/resources/TextResources.h"

TranslitService::TranslitService(const TextResources& resources)
{
    for (const std::string& line : Split(resources.LoadText("Texts/translit_map"), "\n"))
    {
        const std::vector<std::string> pair = Split(Trim(line), ",");
        if (pair.size() >= 2)
            _translations[ToLetters(pair[0]).at(0)] = pair[1];
    }
}

std::string TranslitService::TranslitString(std::string_view text) const
{
    std::string result;
    while (!text.empty())
    {
        const char32_t letter = TakeLetter(text);
        const char32_t small = ToLower(letter);
        const auto found = _translations.find(small);
        if (found == _translations.end())
            AppendLetter(result, letter);
        else if (!found->second.empty())
            result += letter == small ? found->second : FirstCharToUpper(found->second);
    }
    return result;
}

std::string TranslitService::TranslitPlayerName(std::string_view playerName) const
{
    return TranslitString(Replace(playerName, "Игрок", "Player"));
}
