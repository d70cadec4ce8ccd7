#pragma once

#include "kit/config/documents/JsonConfig.h"

// A document that is a list of objects, whose members all belong to one map. A name that occurs twice is an error, and
// a bare object in place of the list is an empty map.
template <class K, class V>
class MergedJsonConfig : public JsonConfig<OrderedMap<K, V>>
{
public:
    using JsonConfig<OrderedMap<K, V>>::JsonConfig;

    OrderedMap<K, V> GetConfigObject(const Json& config) const override
    {
        OrderedMap<K, V> result;
        if (config.IsArray())
            for (const auto& part : ReadRecord<std::vector<OrderedMap<K, V>>>(config))
                for (const auto& [key, value] : part)
                    result.Add(key, value);
        return result;
    }

    std::vector<std::string> FindUnknownMembers(const Json& config) const override
    {
        return UnknownMembers<std::vector<OrderedMap<K, V>>>(config);
    }
};
