#pragma once

#include "base/json/Archive.h"
#include "base/objects/Object.h"
#include "game/aquarium/AquariumId.h"

#include <optional>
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

    // Null for an item that the aquarium does not have.
    const AquariumItemInfo* FindItem(const std::string& itemId) const;
};

// All aquariums in the order in which the player fills them.
class AquariumsMetaInfo : public Object
{
public:
    explicit AquariumsMetaInfo(const TextResources& texts);

    const std::vector<AquariumInfo> Aquariums;

    // -1 for an aquarium that the game does not have; Info throws for it.
    int GetAquariumIndexById(AquariumId id) const;
    const AquariumInfo& Info(AquariumId id) const { return Aquariums.at(size_t(GetAquariumIndexById(id))); }
    bool IsFirstAquarium(AquariumId id) const { return GetAquariumIndexById(id) == 0; }
    bool IsLastAquarium(AquariumId id) const { return GetAquariumIndexById(id) + 1 == int(Aquariums.size()); }
    // The aquarium this many steps after the current one; a negative step goes back. Empty past either end of the list.
    std::optional<AquariumId> TryGetRelativeAquariumId(AquariumId current, int step) const;
};

// The text key of the aquarium's name.
std::string AquariumTitleKey(AquariumId id);
