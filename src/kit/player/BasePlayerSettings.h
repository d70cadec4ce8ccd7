#pragma once

#include "base/objects/Object.h"
#include "engine/preferences/Preferences.h"

#include <exception>
#include <set>
#include <string>
#include <string_view>

// What all classes with saved data have in common. Each value is one line, see Saved.
class BasePlayerSettings : public Object
{
public:
    explicit BasePlayerSettings(Preferences& preferences) : _preferences(preferences) {}

    // The language whose values are read and written now.
    std::string CurrentLocale() const;

    // Values that shall not be changed with a text editor are saved as a marker and the value, in Base64.
    static std::string SequreEncode(std::string_view value);
    // Empty when the text lacks the marker; a text that is no Base64 is an error.
    static std::string SequreDecode(std::string_view text);
    // The number behind the marker, or the default when there is none; anything but a number is an error.
    static int GetSecureInt(const Preferences& preferences, std::string_view key, int defaultValue);
    static void SetSecureInt(Preferences& preferences, std::string_view key, int value);

protected:
    template <class T, class Form>
    friend class Saved;

    // Logs a value that cannot be read, each once.
    void ReportUnreadable(const std::string& key, const std::exception& error) const;

    Preferences& _preferences;

private:
    mutable std::set<std::string> _unreadable;
};
