#pragma once

#include "base/errors/Errors.h"

#include <initializer_list>
#include <string>
#include <type_traits>
#include <unordered_map>
#include <utility>
#include <vector>

// A map that keeps the order in which its keys were added.
template <class K, class V>
class OrderedMap
{
public:
    // Change the value of an entry, never its key.
    using Entry = std::pair<K, V>;

    OrderedMap() = default;
    OrderedMap(std::initializer_list<Entry> entries)
    {
        for (const Entry& entry : entries)
            Add(entry.first, entry.second);
    }

    size_t Count() const { return _entries.size(); }
    bool IsEmpty() const { return _entries.empty(); }
    auto begin() { return _entries.begin(); }
    auto end() { return _entries.end(); }
    auto begin() const { return _entries.begin(); }
    auto end() const { return _entries.end(); }

    bool Contains(const K& key) const { return _places.contains(key); }

    // The value, or null when the key is missing.
    V* Find(const K& key)
    {
        const auto place = _places.find(key);
        return place == _places.end() ? nullptr : &_entries[place->second].second;
    }
    const V* Find(const K& key) const { return const_cast<OrderedMap*>(this)->Find(key); }

    // The value; a missing key is an error.
    V& At(const K& key)
    {
        if (V* value = Find(key))
            return *value;
        throw MissingKey("missing key " + KeyText(key));
    }
    const V& At(const K& key) const { return const_cast<OrderedMap*>(this)->At(key); }

    // The value; a missing key is added with a default value.
    V& operator[](const K& key)
    {
        V* value = Find(key);
        return value ? *value : Append(key, V());
    }

    // Adds an entry; a key that is there already is an error.
    V& Add(const K& key, V value)
    {
        if (Contains(key))
            throw ArgumentError("key " + KeyText(key) + " is there already");
        return Append(key, std::move(value));
    }

    // Adds an entry or replaces its value in its old place.
    void Set(const K& key, V value)
    {
        if (V* old = Find(key))
            *old = std::move(value);
        else
            Append(key, std::move(value));
    }

    // False when the key was missing.
    bool Remove(const K& key)
    {
        const auto place = _places.find(key);
        if (place == _places.end())
            return false;
        const size_t index = place->second;
        _places.erase(place);
        _entries.erase(_entries.begin() + index);
        for (size_t i = index; i < _entries.size(); ++i)
            _places[_entries[i].first] = i;
        return true;
    }

    void Clear()
    {
        _entries.clear();
        _places.clear();
    }

    std::vector<K> Keys() const
    {
        std::vector<K> keys;
        for (const Entry& entry : _entries)
            keys.push_back(entry.first);
        return keys;
    }

    bool operator==(const OrderedMap& other) const { return _entries == other._entries; }

private:
    V& Append(const K& key, V value)
    {
        _places.emplace(key, _entries.size());
        return _entries.emplace_back(key, std::move(value)).second;
    }

    static std::string KeyText(const K& key)
    {
        if constexpr (std::is_convertible_v<K, std::string>)
            return "\"" + std::string(key) + "\"";
        else if constexpr (requires { NamesOf(key).Name(int(key)); })
            return NamesOf(key).Name(int(key));
        else if constexpr (std::is_arithmetic_v<K>)
            return std::to_string(key);
        else
            return "";
    }

    std::vector<Entry> _entries;
    std::unordered_map<K, size_t> _places;
};
