#pragma once

#include "base/collections/OrderedMap.h"
#include "base/json/Json.h"
#include "base/objects/Object.h"

#include <string>
#include <vector>

// What a script can read, by name. A value that cannot be read ends the script's call.
using Dimensions = OrderedMap<std::string, Json>;

class ILevelResolveContext
{
public:
    virtual ~ILevelResolveContext() = default;
    // The values of this moment.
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
