#pragma once

#include "base/errors/Errors.h"

#include <algorithm>
#include <mutex>
#include <unordered_set>
#include <vector>

// Thread-safe collections. To iterate over one, take a copy.
namespace Bi
{
template <class Collection>
class SynchronizedCollection
{
public:
    using Item = typename Collection::value_type;

    explicit SynchronizedCollection(Collection items = {}) : _items(std::move(items)) {}

    int Count() const
    {
        const std::lock_guard lock(_root);
        return int(_items.size());
    }

    void Add(const Item& item)
    {
        const std::lock_guard lock(_root);
        _items.insert(_items.end(), item);
    }

    void AddRange(const std::vector<Item>& elements)
    {
        const std::lock_guard lock(_root);
        for (const Item& item : elements)
            _items.insert(_items.end(), item);
    }

    bool Contains(const Item& item) const
    {
        const std::lock_guard lock(_root);
        return std::ranges::find(_items, item) != _items.end();
    }

    // False when it was not there.
    bool Remove(const Item& item)
    {
        const std::lock_guard lock(_root);
        const auto found = std::ranges::find(_items, item);
        if (found == _items.end())
            return false;
        _items.erase(found);
        return true;
    }

    void Clear()
    {
        const std::lock_guard lock(_root);
        _items.clear();
    }

    std::vector<Item> CopyList() const
    {
        const std::lock_guard lock(_root);
        return {_items.begin(), _items.end()};
    }

    // Copies into a list that the caller can reuse.
    void CopyList(std::vector<Item>& buffer) const
    {
        const std::lock_guard lock(_root);
        buffer.assign(_items.begin(), _items.end());
    }

protected:
    Collection _items;
    mutable std::mutex _root;
};

template <class T>
using SynchronizedHashSet = SynchronizedCollection<std::unordered_set<T>>;

// Throws if an index is outside the list.
template <class T>
class SynchronizedList : public SynchronizedCollection<std::vector<T>>
{
public:
    using SynchronizedCollection<std::vector<T>>::SynchronizedCollection;

    T At(size_t index) const
    {
        const std::lock_guard lock(this->_root);
        return this->_items.at(index);
    }

    void Set(size_t index, const T& item)
    {
        const std::lock_guard lock(this->_root);
        this->_items.at(index) = item;
    }

    // -1 when it is not there.
    int IndexOf(const T& item) const
    {
        const std::lock_guard lock(this->_root);
        const auto found = std::ranges::find(this->_items, item);
        return found == this->_items.end() ? -1 : int(found - this->_items.begin());
    }

    void Insert(size_t index, const T& item)
    {
        const std::lock_guard lock(this->_root);
        if (index > this->_items.size())
            throw RangeError("index");
        this->_items.insert(this->_items.begin() + index, item);
    }

    void RemoveAt(size_t index)
    {
        const std::lock_guard lock(this->_root);
        if (index >= this->_items.size())
            throw RangeError("index");
        this->_items.erase(this->_items.begin() + index);
    }
};
}
