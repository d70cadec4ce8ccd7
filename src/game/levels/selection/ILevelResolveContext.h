#pragma once

#include "base/collections/OrderedMap.h"
#include "base/json/Json.h"
#include "base/objects/Object.h"

#include <string>
#include <vector>

// The values that a script can read, by name. If one of them cannot be determined, the call to the script fails.
using Dimensions = OrderedMap<std::string, Json>;

class ILevelResolveContext
{
public:
    virtual ~ILevelResolveContext() = default;
    virtual Dimensions GetDimensionsMap() = 0;
};

template <class T>
Json ListDimension(const std::vector<T>& items)
{
    Json list = Json::Array();
    for (const T& item : items)
        list.Add(item);
    return list;
}
