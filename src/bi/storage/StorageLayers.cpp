#include "bi/storage/StorageLayers.h"

#include "bi/formats/KeysCache.h"

#include <algorithm>
#include <cmath>

namespace Bi
{
bool IsSameValue(const StoredValue& a, const StoredValue& b)
{
    const auto isNaN = [](const StoredValue& value)
    { return std::holds_alternative<float>(value) && std::isnan(std::get<float>(value)); };
    return a == b || (isNaN(a) && isNaN(b));
}

void StorageCached::SetValue(const std::string& key, const StoredValue& value)
{
    const auto [held, isNew] = _values[key].try_emplace(value.index(), value);
    if (!isNew && IsSameValue(held->second, value))
        return;
    held->second = value;
    _storage.SetValue(key, value);
}

StoredValue StorageCached::GetValue(const std::string& key, const StoredValue& defaultValue)
{
    if (const auto kinds = _values.find(key); kinds != _values.end() && kinds->second.contains(defaultValue.index()))
        return kinds->second.at(defaultValue.index());
    const StoredValue value = _storage.GetValue(key, defaultValue);
    _values[key][value.index()] = value;
    return value;
}

bool StorageCached::HasValue(const std::string& key, const StoredValue& sample)
{
    const auto kinds = _values.find(key);
    return (kinds != _values.end() && kinds->second.contains(sample.index())) || _storage.HasValue(key, sample);
}

bool StorageCached::Has(const std::string& key)
{
    return _values.contains(key) || _storage.Has(key);
}

void StorageComposite::SetValue(const std::string& key, const StoredValue& value)
{
    for (IStorage* storage : _storages)
        storage->SetValue(key, value);
}

StoredValue StorageComposite::GetValue(const std::string& key, const StoredValue& defaultValue)
{
    const StoredValue zero = std::visit([](auto sample) { return StoredValue(decltype(sample)()); }, defaultValue);
    for (IStorage* storage : _storages)
        if (storage->HasValue(key, zero))
            return storage->GetValue(key, zero);
    return defaultValue;
}

bool StorageComposite::HasValue(const std::string& key, const StoredValue& sample)
{
    return std::ranges::any_of(_storages, [&](IStorage* storage) { return storage->HasValue(key, sample); });
}

bool StorageComposite::Has(const std::string& key)
{
    return std::ranges::any_of(_storages, [&](IStorage* storage) { return storage->Has(key); });
}

void StorageGuarded::SetValue(const std::string& key, const StoredValue& value)
{
    if (_guard.CanOperateWrite())
        _storage.SetValue(key, value);
}

StoredValue StorageGuarded::GetValue(const std::string& key, const StoredValue& defaultValue)
{
    return _guard.CanOperateRead() ? _storage.GetValue(key, defaultValue) : defaultValue;
}

bool StorageGuarded::HasValue(const std::string& key, const StoredValue& sample)
{
    return _guard.CanOperateRead() && _storage.HasValue(key, sample);
}

bool StorageGuarded::Has(const std::string& key)
{
    return _guard.CanOperateRead() && _storage.Has(key);
}

void StorageKeysCache::SetValue(const std::string& key, const StoredValue& value)
{
    _storage.SetValue(_keys.GetKey(key), value);
}

StoredValue StorageKeysCache::GetValue(const std::string& key, const StoredValue& defaultValue)
{
    return _storage.GetValue(_keys.GetKey(key), defaultValue);
}

bool StorageKeysCache::HasValue(const std::string& key, const StoredValue& sample)
{
    return _storage.HasValue(_keys.GetKey(key), sample);
}

bool StorageKeysCache::Has(const std::string& key)
{
    return _storage.Has(_keys.GetKey(key));
}
}
