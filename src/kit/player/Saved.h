#pragma once

#include "kit/player/BasePlayerSettings.h"
#include "kit/player/SaveFormat.h"

#include <string>
#include <type_traits>
#include <utility>

// A key to which the current language is appended, so that every language has its own value.
struct PerLocale
{
    std::string Key;
};

// A key that has its own value for each server, because only that server knows what the value means.
struct PerServer
{
    std::string Key;
};

// A saved value of a settings class. Use it like a variable; every assignment is saved:
//
//     Saved<bool> IsSoundMuted{this, "_IsSoundMuted"};
//     Saved<int> LastDay{this, "_LastDay", -1};                   // with a default
//     Saved<int> WordsFound{this, PerLocale{"_WordsFound_"}};
//     Saved<std::string> TeamName{this, PerServer{"_TeamName"}};
//     Saved<int, SaveFormat::Protected> Shells{this, "_ShellsCount"};
//     Saved<int> ShowCount(const std::string& id) { return {this, "_ShowCount_" + id}; }
//
// A value that cannot be read is logged, and its default is used.
template <class T, class Format = SaveFormat::Standard>
class Saved
{
public:
    Saved(BasePlayerSettings* settings, std::string key, T defaultValue = T())
        : _settings(*settings),
          _key(std::move(key)),
          _default(std::move(defaultValue))
    {
    }

    Saved(BasePlayerSettings* settings, PerLocale key, T defaultValue = T())
        : Saved(settings, std::move(key.Key), std::move(defaultValue))
    {
        _isPerLocale = true;
    }

    Saved(BasePlayerSettings* settings, const PerServer& key, T defaultValue = T())
        : Saved(settings, key.Key + BasePlayerSettings::ServerMark(settings->_preferences), std::move(defaultValue))
    {
    }

    Saved(const Saved&) = delete;

    // Some values are read in every frame, so do not copy the key unless necessary.
    T Get() const { return _isPerLocale ? Read(Key()) : Read(_key); }

    void Set(const T& value) { Format::Write(_settings._preferences, Key(), value); }

    operator T() const { return Get(); }

    Saved& operator=(const T& value)
    {
        Set(value);
        return *this;
    }

    Saved& operator=(const Saved& other) { return *this = other.Get(); }

    Saved& operator+=(const T& value) { return *this = T(Get() + value); }

    bool IsStored() const { return _settings._preferences.HasKey(Key()); }

    // From now on it reads as the default.
    void Delete() { _settings._preferences.DeleteKey(Key()); }

    // The same value of another language.
    Saved In(std::string_view locale) const { return Saved(&_settings, _key + std::string(locale), _default); }

    friend bool operator==(const Saved& a, const T& b)
        requires(!std::is_arithmetic_v<T>)
    {
        return a.Get() == b;
    }

private:
    std::string Key() const { return _isPerLocale ? _key + _settings.CurrentLocale() : _key; }

    T Read(const std::string& key) const
    {
        try
        {
            return Format::Read(_settings._preferences, key, _default);
        }
        catch (const std::exception& error)
        {
            _settings.ReportUnreadable(key, error);
            return _default;
        }
    }

    BasePlayerSettings& _settings;
    const std::string _key;
    const T _default;
    bool _isPerLocale = false;
};
