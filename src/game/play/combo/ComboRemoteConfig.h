#pragma once

#include "kit/config/documents/JsonConfig.h"

// The numbers of words in a row that are celebrated.
class ComboRemoteConfig : public JsonConfig<std::vector<int>>
{
public:
    ComboRemoteConfig() : JsonConfig("rating_combo") {}
};
