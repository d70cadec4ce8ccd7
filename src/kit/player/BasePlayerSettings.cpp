#include "kit/player/BasePlayerSettings.h"

#include "base/log/ExceptionLog.h"
#include "base/log/GameExceptions.h"

std::string BasePlayerSettings::CurrentLocale() const
{
    return _preferences.GetString("_LocaleName", "en");
}

void BasePlayerSettings::ReportUnreadable(const std::string& key, const std::exception& error) const
{
    if (_unreadable.insert(key).second)
        ExceptionLog::Write("saved value " + key, std::make_exception_ptr(KV_DecodeException(error)));
}
