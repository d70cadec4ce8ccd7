#include "kit/texts/RuntimeTranslations.h"

#include "base/log/Dbg.h"
#include "game/analytics/AppAnalytics.h"
#include "kit/texts/languages/LocaleNames.h"

#include <algorithm>

void RuntimeTranslations::Add(const std::string& key, const OrderedMap<std::string, std::string>& values)
{
    for (const auto& [locale, text] : values)
    {
        if (std::find(LocaleNames.begin(), LocaleNames.end(), locale) != LocaleNames.end())
            _translations[locale][key] = text;
        else
            Dbg::LogError("[RuntimeTranslations]", "Can't add [" + key + "] to locale " + locale);
    }
}

std::string RuntimeTranslations::Get(const std::string& locale, const std::string& key) const
{
    if (ContainsKey(locale, key))
        return _translations.at(locale).at(key);
    _analytics.TrackExceptionEvent("KeyNotFoundException", "[RuntimeTranslations] Doesn't contain key " + key + ".");
    return "[" + key + "]";
}

bool RuntimeTranslations::ContainsKey(const std::string& locale, const std::string& key) const
{
    const auto texts = _translations.find(locale);
    return texts != _translations.end() && texts->second.contains(key);
}
