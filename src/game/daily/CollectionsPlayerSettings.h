#pragma once

#include "base/objects/Object.h"

#include <string>
#include <vector>

class CollectionsPlayerSettings : public Object
{
public:
    // The ids of the items that the player has found.
    std::vector<std::string> GetCompleteItems() const { return {}; }
    std::string StoreCollectionsState() const { return {}; }
};
