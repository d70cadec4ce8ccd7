#include "game/aquarium/AquariumsMetaInfo.h"

#include "base/json/Records.h"
#include "engine/resources/TextResources.h"

AquariumsMetaInfo::AquariumsMetaInfo(const TextResources& texts)
    : Aquariums(ReadRecord<std::vector<AquariumInfo>>(texts.LoadText("Configs/AquariumSettings")))
{
}
