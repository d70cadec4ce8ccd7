#pragma once

#include "base/dates/DateTime.h"
#include "base/json/Records.h"
#include "base/log/Dbg.h"
#include "base/log/ExceptionLog.h"
#include "bi/data/PrefsDataContainer.h"

namespace Bi
{
// A PrefsDataContainer that also stores dates, enumerators and whole records.
class BiPrefsStorage : public PrefsDataContainer
{
public:
    using PrefsDataContainer::PrefsDataContainer;

    // In UTC; the earliest date stands for "never".
    void SetDateTime(const std::string& key, DateTime value);
    DateTime GetDateTime(const std::string& key, DateTime defaultValue = {});

    template <NamedEnum T>
    void SetEnum(const std::string& key, T value)
    {
        SetString(key, EnumName(value));
    }

    // Throws if the stored name is not in the enumeration.
    template <NamedEnum T>
    T GetEnum(const std::string& key, T defaultValue = {})
    {
        return Has(key) ? ParseEnum<T>(GetString(key)) : defaultValue;
    }

    template <class T>
    void SetObject(const std::string& key, const T& value)
    {
        SetString(key, WriteRecord(value));
    }

    // What cannot be read is logged and counts as missing.
    template <class T>
    T GetObject(const std::string& key, T defaultValue = {})
    {
        try
        {
            const std::string text = GetString(key);
            return text.empty() ? defaultValue : ReadRecord<T>(text);
        }
        catch (...)
        {
            Dbg::LogError("[BiAnalytics]", key, ExceptionLog::Describe(std::current_exception()));
            return defaultValue;
        }
    }

    // Deletes all preferences, also those of the game.
    void Clear();
};
}
