#pragma once

#include "engine/resources/TextResources.h"
#include "kit/texts/LanguageData.h"
#include "kit/texts/languages/Language.h"
#include "services/device/Device.h"

#include <map>

// The languages that the game speaks.
struct LanguageSettings
{
    std::vector<Language> Languages{Language::English, Language::Russian,    Language::German,  Language::French,
                                    Language::Spanish, Language::Portuguese, Language::Italian, Language::Ukrainian};
    Language DefaultLanguage = Language::English;
    // Listed ones that are switched off: they do not exist for the game.
    std::vector<Language> Unused = {};
    // Whether a missing text shows its key.
    bool LogIfValueIsNull = true;
};

// Finds the texts of a language, and the language that serves a wish best.
class LocalizationProvider : public Object
{
public:
    LocalizationProvider(const TextResources& resources, const Device& device, LanguageSettings settings = {})
        : _resources(resources),
          _device(device),
          _settings(std::move(settings))
    {
        for (const Language language : _settings.Unused)
            std::erase(_settings.Languages, language);
    }

    const std::vector<Language>& GetLanguagesList() const { return _settings.Languages; }
    bool IsExist(Language language) const;
    Language GetDefaultLanguage() const { return _settings.DefaultLanguage; }
    bool LogIfValueIsNull() const { return _settings.LogIfValueIsNull; }

    // The language itself, else one with the same main code, else the default. Unknown stands for the device's
    // language.
    Language SupportedLanguage(Language language) const;

    // Read on first use; a language that the game does not speak is an error.
    const LanguageData& GetLocalization(Language language);

private:
    Language GetDeviceLanguage() const;

    const TextResources& _resources;
    const Device& _device;
    LanguageSettings _settings;
    std::map<Language, LanguageData> _read;
};
