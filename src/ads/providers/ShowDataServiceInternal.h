#pragma once

#include "ads/AdFormat.h"
#include "base/collections/OrderedMap.h"
#include "base/json/Json.h"
#include "base/objects/Object.h"

#include <map>

// The values that go to the mediation service with each show of a format. They stay until they are removed.
class ShowDataServiceInternal : public Object
{
public:
    // Holds the id of the ad that is being shown.
    static constexpr const char* TrackingIdKey = "tracking_id";

    void Apply(AdFormat format, const std::string& key, Json value);
    void Remove(AdFormat format, const std::string& key);
    // All of them as one JSON object.
    const std::string& Get(AdFormat format);

private:
    struct Data
    {
        OrderedMap<std::string, Json> Values;
        // Cached result of Get; empty after a change.
        std::string Text;
    };

    std::map<AdFormat, Data> _data;
};
