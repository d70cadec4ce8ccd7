#include "game/aquarium/AquariumPlayerSettings.h"

#include "base/text/Split.h"

#include <algorithm>

namespace
{
std::string StateKey(AquariumId id)
{
    return "AquariumState_" + EnumName(id);
}
}

std::vector<std::string> AquariumPlayerSettings::GetAquariumState(AquariumId id) const
{
    std::vector<std::string> itemIds;
    for (const std::string& part : Split(_preferences.GetString(StateKey(id)), ";"))
    {
        if (const std::string_view itemId = Trim(part); !itemId.empty())
            itemIds.emplace_back(itemId);
    }
    return itemIds;
}

void AquariumPlayerSettings::SaveAquariumState(AquariumId id, const std::vector<std::string>& itemIds)
{
    _preferences.SetString(StateKey(id), Join(itemIds, ";"));
}

bool AquariumPlayerSettings::IsComplete(const AquariumInfo& aquarium) const
{
    return GetAquariumState(aquarium.AquariumId).size() >= aquarium.Items.size();
}

bool AquariumPlayerSettings::HasAquariumItems() const
{
    return std::ranges::any_of(
        EnumValues<AquariumId>(), [this](AquariumId id) { return !GetAquariumState(id).empty(); });
}

void AquariumPlayerSettings::UpdateAquariumAvailableItemsCount(const AquariumsMetaInfo& aquariums)
{
    constexpr int maxOffers = 2;
    const auto index = size_t(int(CurrentAquariumIndex));
    if (index >= aquariums.Aquariums.size())
        return;
    const AquariumInfo& aquarium = aquariums.Aquariums[index];
    const std::vector<std::string> unlocked = GetAquariumState(aquarium.AquariumId);
    int shells = ShellsCount;
    int offers = 0;
    int count = 0;
    for (const AquariumItemInfo& item : aquarium.Items)
    {
        if (std::ranges::count(unlocked, item.ItemId) > 0 || offers++ >= maxOffers || item.Cost > shells)
            continue;
        shells -= item.Cost;
        ++count;
    }
    if (AquariumAvailableItemsTotalCount != count)
        AquariumAvailableItemsTotalCount = count;
}
