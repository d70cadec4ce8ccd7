#pragma once

#include "bi/storage/IStorage.h"
#include "bi/storage/values/IStorageValueContainer.h"

namespace Bi
{
// A value under one key of a storage, read from there each time. With isMerged, it takes part in merges of storages.
template <class T>
class StorageValueContainer : public IStorageValueContainer<T>
{
public:
    // Creates the default value each time it is needed.
    struct DefaultBuilder
    {
        std::function<T()> Build;
    };

    StorageValueContainer(IStorage& storage, bool isMerged, std::string key, T defaultValue)
        : StorageValueContainer(storage, isMerged, std::move(key), DefaultBuilder{[=] { return defaultValue; }})
    {
        storage.StorageChangedExternally.Add(this, &StorageValueContainer::NotifyChangedExternally);
    }

    // A container created this way is not notified of changes from outside.
    StorageValueContainer(IStorage& storage, bool isMerged, std::string key, DefaultBuilder defaultBuilder)
        : _storage(storage),
          _key(std::move(key)),
          _default(std::move(defaultBuilder))
    {
        if (isMerged)
            storage.StorageMerged.Add(this, &StorageValueContainer::OnMergeStorage);
    }

    const std::string& Key() const { return _key; }
    T DefaultValue() const { return _default.Build ? _default.Build() : T(); }
    bool HasValue() const { return _storage.Has(_key); }

    T GetValue() override { return _storage.Get(_key, DefaultValue()); }

    void SetValue(const T& value) override
    {
        _storage.SetValue(_key, value);
        this->NotifyChanged();
    }

protected:
    virtual void OnMergeStorage(IStorage* from, IStorage* into)
    {
        const StoredValue value = from->GetValue(_key, DefaultValue());
        const bool isAbsent = value == StoredValue(StoredText());
        if (!isAbsent && IsSameValue(value, into->GetValue(_key, DefaultValue())))
            return;
        into->SetValue(_key, value);
        this->NotifyChanged();
        this->NotifyChangedExternally();
    }

private:
    IStorage& _storage;
    std::string _key;
    DefaultBuilder _default;
};

using StorageValueContainerBool = StorageValueContainer<bool>;
using StorageValueContainerDateTime = StorageValueContainer<DateTime>;
using StorageValueContainerFloat = StorageValueContainer<float>;
using StorageValueContainerInt = StorageValueContainer<int32_t>;
using StorageValueContainerString = StorageValueContainer<StoredText>;
}
