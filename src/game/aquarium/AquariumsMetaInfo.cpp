#include "game/aquarium/AquariumsMetaInfo.h"

#include "base/json/Records.h"
#include "engine/resources/TextResources.h"

AquariumsMetaInfo::AquariumsMetaInfo(const TextResources& texts)
    : AquariumsMetaInfo(ReadRecord<std::vector<AquariumInfo>>(Json::Parse(texts.LoadText("Configs/AquariumSettings"))))
{
}
