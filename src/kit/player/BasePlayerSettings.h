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

protected:
    template <class T, class Form>
    friend class Saved;

    // Logs a value that cannot be read, each once.
    void ReportUnreadable(const std::string& key, const std::exception& error) const;

    Preferences& _preferences;

private:
    mutable std::set<std::string> _unreadable;
};
