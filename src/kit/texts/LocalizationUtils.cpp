#include "kit/texts/LocalizationUtils.h"

#include "base/text/Letters.h"
#include "kit/player/PlayerSettings.h"
#include "kit/texts/languages/LanguageHelper.h"

#include <algorithm>

std::string LocalizationUtils::WithDecimalSign(std::string number) const
{
    // Of our languages only English has a decimal point.
    if (GetLocaleName() != "en")
        std::ranges::replace(number, '.', ',');
    return number;
}

std::string LocalizationUtils::GetLocaleName() const
{
    return _player.LocaleName;
}

std::string LocalizationUtils::GetCurrentCultureInfo() const
{
    const std::string locale = GetLocaleName();
    const std::string country = locale == "en" ? "US" : locale == "uk" ? "UA" : ToUpper(locale);
    return locale + "-" + country;
}

void LocalizationUtils::SetLocaleName(const std::string& localeName)
{
    if (localeName == GetLocaleName())
        return;
    _player.LocaleName = localeName;
    _texts.SetLanguage(LanguageHelper::GetLanguage(localeName));
    _events.OnLocaleChanged(localeName);
    OnLocaleChangedEvent(GetLocaleName());
}
