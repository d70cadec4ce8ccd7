#pragma once

#include "bi/storage/IStorage.h"
#include "bi/storage/StorageContracts.h"

#include <map>
#include <vector>

// Storages that wrap others.
namespace Bi
{
class IKeysCache;

// Caches what was read or written, even default values, and does not write an unchanged value again.
class StorageCached : public IStorage, public IHandlerClearDataCacheRemote
{
public:
    explicit StorageCached(IStorage& storage) : _storage(storage) {}

    void SetValue(const std::string& key, const StoredValue& value) override;
    StoredValue GetValue(const std::string& key, const StoredValue& defaultValue) override;
    bool HasValue(const std::string& key, const StoredValue& sample) override;
    bool Has(const std::string& key) override;
    void ClearCacheOfData() override { _values.clear(); }

private:
    IStorage& _storage;
    // By key, then by kind.
    std::map<std::string, std::map<size_t, StoredValue>> _values;
};

// Writes to all its storages and reads from the first that has the key.
class StorageComposite : public IStorage
{
public:
    explicit StorageComposite(std::vector<IStorage*> storages) : _storages(std::move(storages)) {}

    void SetValue(const std::string& key, const StoredValue& value) override;
    StoredValue GetValue(const std::string& key, const StoredValue& defaultValue) override;
    bool HasValue(const std::string& key, const StoredValue& sample) override;
    bool Has(const std::string& key) override;

private:
    std::vector<IStorage*> _storages;
};

// While the guard refuses access, this storage seems empty and ignores writes.
class StorageGuarded : public IStorage
{
public:
    StorageGuarded(IStorage& storage, const IGuardOperateData& guardOperateData)
        : _storage(storage),
          _guard(guardOperateData)
    {
    }

    void SetValue(const std::string& key, const StoredValue& value) override;
    StoredValue GetValue(const std::string& key, const StoredValue& defaultValue) override;
    bool HasValue(const std::string& key, const StoredValue& sample) override;
    bool Has(const std::string& key) override;

private:
    IStorage& _storage;
    const IGuardOperateData& _guard;
};

// Converts the callers' keys before it passes them to the inner storage.
class StorageKeysCache : public IStorage
{
public:
    StorageKeysCache(IStorage& storage, IKeysCache& keysCache) : _storage(storage), _keys(keysCache) {}

    void SetValue(const std::string& key, const StoredValue& value) override;
    StoredValue GetValue(const std::string& key, const StoredValue& defaultValue) override;
    bool HasValue(const std::string& key, const StoredValue& sample) override;
    bool Has(const std::string& key) override;

private:
    IStorage& _storage;
    IKeysCache& _keys;
};
}
