#pragma once

#include "kit/config/documents/JsonConfig.h"

// The sources that are looked for in the store's referrer, and what each is called.
class AfMediaSourcesRemoteConfig : public JsonConfig<OrderedMap<std::string, std::string>>
{
public:
    AfMediaSourcesRemoteConfig() : JsonConfig("af_media_source_config") {}
};
