#pragma once

#include "base/collections/OrderedMap.h"
#include "base/json/Records.h"

// A whole document that holds its record itself.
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

// For records that stand as a list of objects. A bare object in place of the list holds nothing.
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

// The members of all objects in one map. A name that occurs twice is an error.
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
