#pragma once

#include "kit/application/GlobalEventManager.h"
#include "kit/texts/LocalizationController.h"
#include "kit/texts/Phrase.h"
#include "kit/texts/RuntimeTranslations.h"

// Texts for code that composes them itself, and the only way to change the language. For permanent texts on labels use
// a Phrase, which follows the language by itself.
class LocalizationUtils : public Object
{
public:
    LocalizationUtils(
        LocalizationController& texts, PlayerSettings& player, GlobalEventManager& events, AppAnalytics& analytics)
        : _texts(texts),
          _player(player),
          _events(events),
          _runtimeTranslations(analytics)
    {
    }

    // LocalizedString("Level.Title", 25)
    template <class... Arguments>
    std::string LocalizedString(const std::string& key, const Arguments&... arguments) const
    {
        return _texts.GetFormatted(key, {FormatArgument(arguments)...});
    }
    std::string Number(int64_t value) const { return Phrase::Number(value).Translate(_texts); }
    // Writes the decimal point of a text such as "1.50 km" as is usual in the player's language.
    std::string WithDecimalSign(std::string number) const;
    bool HasLocalizedString(const std::string& key) const { return _texts.Has(key); }

    // "en", "ru" …; see LocaleNames.
    std::string GetLocaleName() const;
    // "en-US", "ru-RU" …
    std::string GetCurrentCultureInfo() const;
    // Saves the new language, then notifies the labels, the level databases and everybody else, in this order.
    void SetLocaleName(const std::string& localeName);
    // Raised last, when all texts and levels are already those of the new language.
    Event<std::string> OnLocaleChangedEvent;

    // Adds a text that arrived while the game is running, with its translations by locale name.
    void AddRuntimeTranslation(const std::string& key, const OrderedMap<std::string, std::string>& values)
    {
        _runtimeTranslations.Add(key, values);
    }
    std::string GetRuntimeTranslation(const std::string& key) const
    {
        return _runtimeTranslations.Get(GetLocaleName(), key);
    }
    bool HasRuntimeTranslation(const std::string& key) const
    {
        return _runtimeTranslations.ContainsKey(GetLocaleName(), key);
    }

private:
    LocalizationController& _texts;
    PlayerSettings& _player;
    GlobalEventManager& _events;
    RuntimeTranslations _runtimeTranslations;
};
