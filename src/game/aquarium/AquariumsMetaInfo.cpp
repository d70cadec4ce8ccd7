#include "game/aquarium/AquariumsMetaInfo.h"

#include "base/collections/Search.h"
#include "base/enums/Enum.h"
#include "base/json/Records.h"
#include "base/log/Dbg.h"
#include "engine/resources/TextResources.h"

#include <algorithm>

const AquariumItemInfo* AquariumInfo::FindItem(const std::string& itemId) const
{
    const auto item = std::ranges::find(Items, itemId, &AquariumItemInfo::ItemId);
    return item == Items.end() ? nullptr : &*item;
}

AquariumsMetaInfo::AquariumsMetaInfo(const TextResources& texts)
    : Aquariums(ReadRecord<std::vector<AquariumInfo>>(texts.LoadText("Configs/AquariumSettings")))
{
    if (Aquariums.empty())
        Dbg::LogError("[JSON] No data has been loaded. Path - AquariumSettings");
}

int AquariumsMetaInfo::GetAquariumIndexById(AquariumId id) const
{
    return IndexWhere(Aquariums, [id](const AquariumInfo& aquarium) { return aquarium.AquariumId == id; });
}

std::optional<AquariumId> AquariumsMetaInfo::TryGetRelativeAquariumId(AquariumId current, int step) const
{
    const int index = GetAquariumIndexById(current) + step;
    if (index < 0 || index >= int(Aquariums.size()))
        return {};
    return Aquariums[size_t(index)].AquariumId;
}

std::string AquariumTitleKey(AquariumId id)
{
    return "Aquarium.Title." + EnumName(id);
}
