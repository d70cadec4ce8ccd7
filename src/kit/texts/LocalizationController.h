#pragma once

#include "base/events/Event.h"
#include "kit/texts/languages/LanguageProvider.h"
#include "kit/texts/languages/LocalizationProvider.h"

// The texts of the player's language. Labels refresh when it changes.
class LocalizationController : public Object
{
public:
    // Chooses the language in which the game starts, and saves it.
    LocalizationController(LocalizationProvider& localizations, LanguageProvider& player);

    Event<> OnLanguageChange;

    Language GetActual() const { return _actualLanguage; }
    Language GetDefault() const { return _localizations.GetDefaultLanguage(); }
    const std::vector<Language>& GetLanguagesList() const { return _localizations.GetLanguagesList(); }
    bool IsExist(Language language) const { return _localizations.IsExist(language); }
    // Ignores a language that the game does not support.
    void SetLanguage(Language language);
    void ResetLanguage() { SetLanguage(GetDefault()); }

    bool Has(const std::string& key) const { return _texts->Has(key); }
    std::string Get(const std::string& key) const { return GetFormatted(key, {}); }
    std::string Get(const std::string& key, Language language) const { return GetFormatted(key, language, {}); }
    // A missing or empty text shows its key in brackets; an empty key shows nothing.
    std::string GetFormatted(const std::string& key, const std::vector<FormatArgument>& arguments) const
    {
        return OrKey(_texts->GetFormatted(key, arguments), key);
    }
    std::string GetFormatted(
        const std::string& key, Language language, const std::vector<FormatArgument>& arguments) const;

private:
    std::string OrKey(std::string text, const std::string& key) const;

    LocalizationProvider& _localizations;
    Language _actualLanguage;
    const LanguageData* _texts;
};
