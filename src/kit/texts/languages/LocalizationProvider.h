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
    // Languages that are switched off: the game treats them as unsupported.
    std::vector<Language> Unused = {};
    // Whether a missing text shows its key.
    bool LogIfValueIsNull = true;
};

// Finds the texts of a language, and the supported language that is closest to a requested one.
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

    // The language itself if it is supported, otherwise one with the same main code, otherwise the default. Unknown
    // stands for the language of the device.
    Language SupportedLanguage(Language language) const;

    // Reads the texts at their first use. Throws if the game does not support the language.
    const LanguageData& GetLocalization(Language language);

private:
    Language GetDeviceLanguage() const;

    const TextResources& _resources;
    const Device& _device;
    LanguageSettings _settings;
    std::map<Language, LanguageData> _loaded;
};
