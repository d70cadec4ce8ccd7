#include "bi/data/BiPrefsStorage.h"

#include "base/dates/Timestamps.h"
#include "engine/preferences/Preferences.h"

namespace Bi
{
namespace
{
constexpr int64_t StoredEarliestDate = -1;
}

void BiPrefsStorage::SetDateTime(const std::string& key, DateTime value)
{
    SetLong(key, value == DateTime() ? StoredEarliestDate : ToFileTime(value));
}

DateTime BiPrefsStorage::GetDateTime(const std::string& key, DateTime defaultValue)
{
    if (!Has(key))
        return defaultValue;
    const int64_t fileTime = GetLong(key);
    return fileTime == StoredEarliestDate ? DateTime() : FromFileTime(fileTime);
}

void BiPrefsStorage::Clear()
{
    while (!_preferences.Values().empty())
        Delete(std::string(_preferences.Values().begin()->first));
}
}
