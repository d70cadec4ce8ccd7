#include "kit/texts/LocalizationUtils.h"

#include "kit/texts/languages/LanguageHelper.h"

void LocalizationUtils::SetLocaleName(const std::string& localeName)
{
    if (localeName == GetLocaleName())
        return;
    _player.LocaleName = localeName;
    _texts.SetLanguage(LanguageHelper::GetLanguage(localeName));
    _events.OnLocaleChanged(localeName);
    OnLocaleChangedEvent(GetLocaleName());
}
