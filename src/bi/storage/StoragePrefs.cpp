#include "bi/storage/StoragePrefs.h"

#include "base/text/Numbers.h"
#include "engine/preferences/Preferences.h"

namespace Bi
{
namespace
{
struct PreferenceEntry
{
    Preferences& Saved;
    const std::string& Key;

    void Write(int32_t value) const { Saved.SetInt(Key, value); }
    void Write(float value) const { Saved.SetFloat(Key, value); }
    void Write(const StoredText& value) const { Saved.SetString(Key, value.value_or("")); }
    void Write(bool value) const { Saved.SetInt(Key, value); }
    void Write(DateTime value) const { Write(value.Ticks()); }
    void Write(int64_t value) const { Saved.SetString(Key, std::to_string(value)); }

    int32_t Read(int32_t fallback) const { return Saved.GetInt(Key, fallback); }
    float Read(float fallback) const { return Saved.GetFloat(Key, fallback); }
    StoredText Read(const StoredText& fallback) const { return Saved.GetString(Key, fallback.value_or("")); }
    bool Read(bool fallback) const { return Saved.GetInt(Key, fallback) == 1; }
    DateTime Read(DateTime) const { return DateTime::FromTicks(Read(int64_t())); }
    int64_t Read(int64_t) const { return ParseInt64(Saved.GetString(Key)); }
};
}

void StoragePrefs::SetValue(const std::string& key, const StoredValue& value)
{
    std::visit([&](const auto& typed) { PreferenceEntry{_preferences, key}.Write(typed); }, value);
}

StoredValue StoragePrefs::GetValue(const std::string& key, const StoredValue& defaultValue)
{
    const auto read = [&](const auto& typed) { return StoredValue(PreferenceEntry{_preferences, key}.Read(typed)); };
    return Has(key) ? std::visit(read, defaultValue) : defaultValue;
}

bool StoragePrefs::Has(const std::string& key)
{
    return _preferences.HasKey(key);
}
}
