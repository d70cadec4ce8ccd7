#pragma once

#include "kit/config/documents/JsonConfig.h"

// The packages with newer levels: the address of each by its date, the oldest first.
class LevelsDatabaseCommonRemoteConfig : public JsonConfig<OrderedMap<std::string, std::string>>
{
public:
    LevelsDatabaseCommonRemoteConfig() : JsonConfig("levels_update_common_config") {}
};

class LevelsDatabaseCrosswordRemoteConfig : public JsonConfig<OrderedMap<std::string, std::string>>
{
public:
    LevelsDatabaseCrosswordRemoteConfig() : JsonConfig("levels_update_crossword_config") {}
};
