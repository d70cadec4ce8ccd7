#include "services/device/SystemLanguage.h"

#include <utility>

namespace
{
// clang-format off
constexpr std::pair<std::string_view, const char*> SystemLanguageNames[] = {
    {"af", "Afrikaans"}, {"ar", "Arabic"}, {"be", "Belarusian"}, {"bg", "Bulgarian"}, {"ca", "Catalan"},
    {"cs", "Czech"}, {"da", "Danish"}, {"de", "German"}, {"el", "Greek"}, {"en", "English"}, {"es", "Spanish"},
    {"et", "Estonian"}, {"eu", "Basque"}, {"fi", "Finnish"}, {"fo", "Faroese"}, {"fr", "French"}, {"he", "Hebrew"},
    {"hi", "Hindi"}, {"hu", "Hungarian"}, {"id", "Indonesian"}, {"is", "Icelandic"}, {"it", "Italian"},
    {"ja", "Japanese"}, {"ko", "Korean"}, {"lt", "Lithuanian"}, {"lv", "Latvian"}, {"nb", "Norwegian"},
    {"nl", "Dutch"}, {"no", "Norwegian"}, {"pl", "Polish"}, {"pt", "Portuguese"}, {"ro", "Romanian"},
    {"ru", "Russian"}, {"sk", "Slovak"}, {"sl", "Slovenian"}, {"sv", "Swedish"}, {"th", "Thai"}, {"tr", "Turkish"},
    {"uk", "Ukrainian"}, {"vi", "Vietnamese"}, {"zh", "Chinese"}};
// clang-format on
}

std::string SystemLanguageName(std::string_view tag)
{
    for (const auto& [code, name] : SystemLanguageNames)
        if (tag.substr(0, tag.find_first_of("-_")) == code)
            return name;
    return "Unknown";
}
