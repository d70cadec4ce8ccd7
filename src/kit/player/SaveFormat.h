#pragma once

#include "base/dates/DateTime.h"
#include "base/json/PlainRecords.h"
#include "base/json/Records.h"
#include "engine/preferences/Preferences.h"
#include "kit/player/BasePlayerSettings.h"

#include <algorithm>
#include <string>
#include <string_view>
#include <type_traits>

// How values are stored in the preferences. Reading throws if a text cannot be parsed.
namespace SaveFormat
{
// A date is saved as the text of a single number, which contains ticks and kind.
DateTime ReadDate(const std::string& text, DateTime defaultValue);
std::string DateToText(DateTime date);

// Numbers and texts as they are, flags as 1 and 0, enumerators by number, records, lists and maps as JSON.
struct Standard
{
    template <class T>
    static T Read(const Preferences& preferences, std::string_view key, const T& defaultValue)
    {
        if constexpr (std::is_same_v<T, bool>)
            return preferences.GetInt(key, defaultValue) > 0;
        else if constexpr (std::is_same_v<T, int>)
            return preferences.GetInt(key, defaultValue);
        else if constexpr (std::is_same_v<T, float>)
            return preferences.GetFloat(key, defaultValue);
        else if constexpr (std::is_same_v<T, std::string>)
            return preferences.GetString(key, defaultValue);
        else if constexpr (NamedEnum<T>)
            return T(preferences.GetInt(key, int(defaultValue)));
        else if constexpr (std::is_same_v<T, DateTime>)
            return ReadDate(preferences.GetString(key), defaultValue);
        else
        {
            const std::string text = preferences.GetString(key);
            return text.empty() ? defaultValue : ReadRecord<T>(text);
        }
    }

    template <class T>
    static void Write(Preferences& preferences, std::string_view key, const T& value)
    {
        if constexpr (std::is_same_v<T, bool> || std::is_same_v<T, int> || NamedEnum<T>)
            preferences.SetInt(key, int(value));
        else if constexpr (std::is_same_v<T, float>)
            preferences.SetFloat(key, value);
        else if constexpr (std::is_same_v<T, std::string>)
            preferences.SetString(key, value);
        else if constexpr (std::is_same_v<T, DateTime>)
            preferences.SetString(key, DateToText(value));
        else
            preferences.SetString(key, WriteRecord(value));
    }
};

// An integer that must not be changed with a text editor.
struct Protected
{
    static int Read(const Preferences& preferences, std::string_view key, int defaultValue)
    {
        return BasePlayerSettings::GetSecureInt(preferences, key, defaultValue);
    }

    static void Write(Preferences& preferences, std::string_view key, int value)
    {
        BasePlayerSettings::SetSecureInt(preferences, key, value);
    }
};

// The number of a level. A damaged value that is far too high is replaced by one with which the player can continue.
struct Level : Protected
{
    static constexpr int Highest = 1'000'000;

    static int Read(const Preferences& preferences, std::string_view key, int defaultValue)
    {
        const int level = Protected::Read(preferences, key, defaultValue);
        return level > 2 * Highest ? Highest : std::max(level, 0);
    }
};

// A flag that is true only if exactly 1 is saved.
struct ExactFlag : Standard
{
    static bool Read(const Preferences& preferences, std::string_view key, bool defaultValue)
    {
        return preferences.GetInt(key, defaultValue) == 1;
    }
};

// Records, lists and maps as JSON that consists of objects only; see PlainRecords.h.
struct Plain
{
    template <class T>
    static T Read(const Preferences& preferences, std::string_view key, const T& defaultValue)
    {
        const std::string text = preferences.GetString(key);
        return text.empty() ? defaultValue : ReadPlain<T>(text);
    }

    template <class T>
    static void Write(Preferences& preferences, std::string_view key, const T& value)
    {
        preferences.SetString(key, WritePlain(value));
    }
};
}
