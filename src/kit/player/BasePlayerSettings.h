#pragma once

#include "base/objects/Object.h"
#include "engine/preferences/Preferences.h"

#include <exception>
#include <set>
#include <string>
#include <string_view>

// The base of all classes with saved data. Each value is declared in one line; see Saved.
class BasePlayerSettings : public Object
{
public:
    explicit BasePlayerSettings(Preferences& preferences) : _preferences(preferences) {}

    // The language whose values are currently read and written.
    std::string CurrentLocale() const;

    // Chooses the server whose values are read and written, where each server has its own. An empty id stands for the
    // cloud inside the game. Must be called before any settings are created. Returns whether the server has changed.
    static bool UseServer(Preferences& preferences, const std::string& serverId);
    // What is appended to the keys of such values.
    static std::string ServerMark(const Preferences& preferences);

    // Values that must not be changed with a text editor are saved as the Base64 of a marker and the value.
    static std::string SequreEncode(std::string_view value);
    // Empty if the text lacks the marker. Throws if it is not valid Base64.
    static std::string SequreDecode(std::string_view text);
    // The number after the marker, or the default if there is none. Throws if the text is not a number.
    static int GetSecureInt(const Preferences& preferences, std::string_view key, int defaultValue);
    static void SetSecureInt(Preferences& preferences, std::string_view key, int value);

protected:
    template <class T, class Format>
    friend class Saved;

    // Logs a value that cannot be read, but only once for each key.
    void ReportUnreadable(const std::string& key, const std::exception& error) const;

    Preferences& _preferences;

private:
    mutable std::set<std::string> _unreadable;
};
