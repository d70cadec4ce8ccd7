#pragma once

#include "base/text/Format.h"
#include "bi/storage/IStorage.h"

#include <vector>

namespace Bi
{
// A value for each nested key, which is inserted at {0} into a template to form the storage key. A merge copies only
// the values of the given range of keys.
template <class T, class NestedKey>
class DataStorageValueNested : public Object
{
public:
    DataStorageValueNested(
        IStorage& storage, bool isMerged, std::string keyTemplate, T defaultValue, std::vector<NestedKey> keysRange)
        : _storage(storage),
          _keyTemplate(std::move(keyTemplate)),
          _defaultValue(std::move(defaultValue)),
          _keysRange(std::move(keysRange))
    {
        if (isMerged)
            storage.StorageMerged.Add(this, &DataStorageValueNested::OnMergeStorage);
    }

    std::string GetKey(const NestedKey& nestedKey) const { return Format(_keyTemplate, nestedKey); }
    void SetValue(const NestedKey& nestedKey, const T& value) { _storage.SetValue(GetKey(nestedKey), value); }
    T GetValue(const NestedKey& nestedKey) const { return _storage.Get(GetKey(nestedKey), _defaultValue); }
    bool HasValue(const NestedKey& nestedKey) const { return _storage.Has(GetKey(nestedKey)); }

    // Raised once after each merge.
    Event<> ValueExternallyChanged;

protected:
    virtual void OnMergeStorage(IStorage* from, IStorage* into)
    {
        for (const NestedKey& nestedKey : _keysRange)
            into->SetValue(GetKey(nestedKey), from->GetValue(GetKey(nestedKey), _defaultValue));
        ValueExternallyChanged();
    }

private:
    IStorage& _storage;
    std::string _keyTemplate;
    T _defaultValue;
    std::vector<NestedKey> _keysRange;
};

template <class NestedKey>
using DataStorageValueNestedBool = DataStorageValueNested<bool, NestedKey>;
template <class NestedKey>
using DataStorageValueNestedFloat = DataStorageValueNested<float, NestedKey>;
template <class NestedKey>
using DataStorageValueNestedInt = DataStorageValueNested<int32_t, NestedKey>;
template <class NestedKey>
using DataStorageValueNestedString = DataStorageValueNested<StoredText, NestedKey>;
}
