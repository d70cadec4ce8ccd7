#pragma once

#include "kit/config/documents/JsonConfig.h"

// Texts to look for in the store's referrer, and the media source that each one stands for.
class AfMediaSourcesRemoteConfig : public JsonConfig<OrderedMap<std::string, std::string>>
{
public:
    AfMediaSourcesRemoteConfig() : JsonConfig("af_media_source_config") {}
};
