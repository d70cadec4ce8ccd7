#pragma once

#include "base/dates/DateTime.h"
#include "base/events/Event.h"

#include <optional>
#include <string>
#include <variant>

namespace Bi
{
// A stored text may be absent.
using StoredText = std::optional<std::string>;
using StoredValue = std::variant<int32_t, float, StoredText, bool, DateTime, int64_t>;

// Values of six types, by key. A storage implements the four operations on StoredValue; callers use the typed
// functions. Storages can be stacked, but each raises only its own events.
class IStorage
{
public:
    virtual ~IStorage() = default;

    virtual void SetValue(const std::string& key, const StoredValue& value) = 0;
    // The result has the type of the default value.
    virtual StoredValue GetValue(const std::string& key, const StoredValue& defaultValue) = 0;
    // Whether there is a value of the sample's type. A storage that cannot tell types apart returns the same as Has.
    virtual bool HasValue(const std::string& key, const StoredValue& /*sample*/) { return Has(key); }
    virtual bool Has(const std::string& key) = 0;

    template <class T>
    T Get(const std::string& key, const T& defaultValue)
    {
        return std::get<T>(GetValue(key, defaultValue));
    }

    void SetInt(const std::string& key, int32_t value) { SetValue(key, value); }
    void SetFloat(const std::string& key, float value) { SetValue(key, value); }
    void SetString(const std::string& key, const StoredText& value) { SetValue(key, value); }
    void SetBool(const std::string& key, bool value) { SetValue(key, value); }
    void SetDateTime(const std::string& key, DateTime value) { SetValue(key, value); }
    void SetLong(const std::string& key, int64_t value) { SetValue(key, value); }

    int32_t GetInt(const std::string& key, int32_t defaultValue) { return Get(key, defaultValue); }
    float GetFloat(const std::string& key, float defaultValue) { return Get(key, defaultValue); }
    StoredText GetString(const std::string& key, const StoredText& defaultValue) { return Get(key, defaultValue); }
    bool GetBool(const std::string& key, bool defaultValue) { return Get(key, defaultValue); }
    DateTime GetDateTime(const std::string& key, DateTime defaultValue) { return Get(key, defaultValue); }
    int64_t GetLong(const std::string& key, int64_t defaultValue) { return Get(key, defaultValue); }

    bool HasInt(const std::string& key) { return HasValue(key, int32_t()); }
    bool HasFloat(const std::string& key) { return HasValue(key, float()); }
    bool HasString(const std::string& key) { return HasValue(key, StoredText()); }
    bool HasBool(const std::string& key) { return HasValue(key, bool()); }
    bool HasDateTime(const std::string& key) { return HasValue(key, DateTime()); }
    bool HasLong(const std::string& key) { return HasValue(key, int64_t()); }

    void CallStorageMerged(IStorage& from, IStorage& into) { StorageMerged(&from, &into); }
    void CallStorageChangedExternally() { StorageChangedExternally(); }

    // Makes all values bound to this storage copy themselves from the first storage to the second.
    Event<IStorage*, IStorage*> StorageMerged;
    // Raised when the data was changed by something other than this storage.
    Event<> StorageChangedExternally;
};

// Like ==, but two NaN floats count as the same.
bool IsSameValue(const StoredValue& a, const StoredValue& b);
}
