#pragma once

#include "base/collections/OrderedMap.h"
#include "base/json/Archive.h"
#include "base/objects/Object.h"
#include "game/aquarium/AquariumId.h"

#include <string>
#include <vector>

class TextResources;

// A thing that the player can buy for an aquarium.
struct AquariumItemInfo
{
    std::string ItemId;
    int UnlockLevel = 0;
    // In shells.
    int Cost = 0;

    void Fields(Archive& a)
    {
        a("itemId", ItemId);
        a("unlockLevel", UnlockLevel);
        a("cost", Cost);
    }
};

// An aquarium and its things, in the order in which they are offered.
struct AquariumInfo
{
    ::AquariumId AquariumId = ::AquariumId::Italy;
    std::vector<AquariumItemInfo> Items;

    void Fields(Archive& a)
    {
        a("aquariumId", AquariumId);
        a("items", Items);
    }
};

// All aquariums in the order in which the player fills them.
class AquariumsMetaInfo : public Object
{
public:
    explicit AquariumsMetaInfo(const TextResources& texts);

    const std::vector<AquariumInfo> Aquariums;
};
