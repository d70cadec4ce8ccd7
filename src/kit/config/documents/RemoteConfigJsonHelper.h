#pragma once

#include "base/collections/OrderedMap.h"
#include "base/json/Records.h"

// A complete document: its version and its record.
template <class T>
struct JsonConfigMeta
{
    std::string Version;
    T Config{};

    void Fields(Archive& a)
    {
        a("version", Version);
        a("config", Config);
    }
};

// Reads records that are lists of objects. Anything else, even a single object, is read as an empty list.
namespace RemoteConfigJsonHelper
{
template <class T>
std::vector<T> DeserializeToList(const Json& config)
{
    std::vector<T> list;
    if (!config.IsArray())
        return list;
    for (const Json& item : config.Items())
    {
        if (item.IsObject())
            list.push_back(ReadChecked<T>(item));
    }
    return list;
}

// Merges the members of all objects into one map. Throws if a name occurs twice.
template <class K, class V>
OrderedMap<K, V> DeserialiseToDictionary(const Json& config)
{
    OrderedMap<K, V> map;
    for (const auto& part : DeserializeToList<OrderedMap<K, V>>(config))
    {
        for (const auto& [key, value] : part)
            map.Add(key, value);
    }
    return map;
}
}
