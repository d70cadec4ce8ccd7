#pragma once

#include "base/events/Event.h"
#include "kit/texts/languages/LanguageProvider.h"
#include "kit/texts/languages/LocalizationProvider.h"

// The texts of the player's language. Labels refresh when it changes.
class LocalizationController : public Object
{
public:
    // Settles which language the game begins with, and stores it.
    LocalizationController(LocalizationProvider& localizations, LanguageProvider& player);

    Event<> OnLanguageChange;

    Language GetActual() const { return _actualLanguage; }
    // One that the game does not speak changes nothing.
    void SetLanguage(Language language);

    bool Has(const std::string& key) const { return _texts->Has(key); }
    std::string Get(const std::string& key) const { return _texts->GetFormatted(key, {}); }
    std::string Get(const std::string& key, Language language) const;
    std::string GetFormatted(const std::string& key, const std::vector<FormatArgument>& arguments) const
    {
        return _texts->GetFormatted(key, arguments);
    }

private:
    LocalizationProvider& _localizations;
    Language _actualLanguage;
    const LanguageData* _texts;
};
