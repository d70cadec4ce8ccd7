#pragma once

#include "base/collections/OrderedMap.h"

#include <algorithm>

// Keeps values that are expensive to make. When it is full, the oldest ones are removed.
template <class K, class V>
class Cache
{
public:
    explicit Cache(size_t maxCount = 100, float removeRate = 0.3f)
        : _maxCount(maxCount),
          _removeCount(std::max<size_t>(1, size_t(float(maxCount) * removeRate)))
    {
    }

    // Null when the value has to be made again.
    const V* Find(const K& key) const { return _values.Find(key); }
    void Add(const K& key, V value)
    {
        if (_values.Count() >= _maxCount && !_values.Contains(key))
            RemoveOldest();
        _values.Set(key, std::move(value));
    }
    void Clear() { _values.Clear(); }

private:
    void RemoveOldest()
    {
        OrderedMap<K, V> younger;
        size_t index = 0;
        for (auto& [key, value] : _values)
            if (index++ >= _removeCount)
                younger.Add(key, std::move(value));
        _values = std::move(younger);
    }

    size_t _maxCount;
    size_t _removeCount;
    OrderedMap<K, V> _values;
};
