#pragma once

#include "kit/config/documents/JsonConfig.h"
#include "kit/config/documents/RemoteConfigJsonHelper.h"

// A document that is a list of objects, which are merged into one map.
template <class K, class V>
class MergedJsonConfig : public JsonConfig<OrderedMap<K, V>>
{
public:
    using JsonConfig<OrderedMap<K, V>>::JsonConfig;

    OrderedMap<K, V> GetConfigObject(const Json& config) const override
    {
        return RemoteConfigJsonHelper::DeserialiseToDictionary<K, V>(config);
    }

    std::vector<std::string> FindUnknownMembers(const Json& config) const override
    {
        return UnknownMembers<std::vector<OrderedMap<K, V>>>(config);
    }
};
