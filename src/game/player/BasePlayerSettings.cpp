#include "game/player/BasePlayerSettings.h"

#include "base/log/ExceptionLog.h"

std::string BasePlayerSettings::CurrentLocale() const
{
    return _preferences.GetString("_LocaleName", "en");
}

void BasePlayerSettings::ReportUnreadable(const std::string& key) const
{
    if (_unreadable.insert(key).second)
        ExceptionLog::Write("saved value " + key, std::current_exception());
}
