#include "kit/texts/languages/LocalizationProvider.h"

#include "base/text/Letters.h"
#include "kit/texts/languages/LanguageHelper.h"

#include <algorithm>

bool LocalizationProvider::IsExist(Language language) const
{
    return std::find(_settings.Languages.begin(), _settings.Languages.end(), language) != _settings.Languages.end();
}

Language LocalizationProvider::GetDeviceLanguage() const
{
    return LanguageHelper::FindLanguageCode(ToLower(_device.Language));
}

Language LocalizationProvider::SupportedLanguage(Language language) const
{
    if (language == Language::Unknown)
        language = GetDeviceLanguage();
    if (language == Language::Unknown)
        return _settings.DefaultLanguage;
    if (IsExist(language))
        return language;
    const std::string code = LanguageHelper::GetLanguageCode(language);
    const std::string_view mainCode = LanguageHelper::MainCode(code);
    for (const Language other : _settings.Languages)
        if (LanguageHelper::GetLanguageCode(other).find(mainCode) != std::string::npos)
            return other;
    return _settings.DefaultLanguage;
}

const LanguageData& LocalizationProvider::GetLocalization(Language language)
{
    if (!IsExist(language))
        throw ArgumentError("File from language " + EnumName(language) + " is not exist");
    const auto found = _loaded.find(language);
    if (found != _loaded.end())
        return found->second;
    return _loaded.try_emplace(language, _resources.LoadText("Texts/" + LanguageHelper::GetLanguageCode(language)))
        .first->second;
}
