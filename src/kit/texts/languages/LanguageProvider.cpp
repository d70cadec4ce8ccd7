#include "kit/texts/languages/LanguageProvider.h"

#include "base/text/Letters.h"
#include "kit/player/PlayerSettings.h"
#include "kit/texts/languages/GameLanguageMap.h"
#include "kit/texts/languages/LanguageHelper.h"
#include "kit/texts/languages/LocaleNames.h"

#include <algorithm>

Language LanguageProvider::GetActualLanguage() const
{
    const std::string locale = _player.LocaleName.IsStored() ? _player.LocaleName.Get() : IdentifyLocale();
    return LanguageHelper::GetLanguage(GameLanguageMap::ToOriginalCode(locale));
}

void LanguageProvider::SetActualLanguage(Language language)
{
    _player.LocaleName = GameLanguageMap::ToGameCode(LanguageHelper::GetLanguageCode(language));
}

std::string LanguageProvider::IdentifyLocale() const
{
    const std::string code = ToLower(_device.Language);
    const auto found = std::find(LocaleNames.begin(), LocaleNames.end(), LanguageHelper::MainCode(code));
    return std::string(found == LocaleNames.end() ? "en" : *found);
}
