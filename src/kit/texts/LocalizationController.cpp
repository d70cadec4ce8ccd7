#include "kit/texts/LocalizationController.h"

LocalizationController::LocalizationController(LocalizationProvider& localizations, LanguageProvider& player)
    : _localizations(localizations),
      _actualLanguage(localizations.SupportedLanguage(player.GetActualLanguage())),
      _texts(&localizations.GetLocalization(_actualLanguage))
{
    player.SetActualLanguage(_actualLanguage);
}

void LocalizationController::SetLanguage(Language language)
{
    if (!_localizations.IsExist(language))
        return;
    _texts = &_localizations.GetLocalization(language);
    _actualLanguage = language;
    OnLanguageChange();
}

std::string LocalizationController::GetFormatted(
    const std::string& key, Language language, const std::vector<FormatArgument>& arguments) const
{
    return OrKey(_localizations.GetLocalization(language).GetFormatted(key, arguments), key);
}

std::string LocalizationController::OrKey(std::string text, const std::string& key) const
{
    return text.empty() && !key.empty() && _localizations.LogIfValueIsNull() ? "[" + key + "]" : text;
}
