#include "game/dive/route/DepthSecretsLevelsScreenConfig.h"

#include "base/json/Records.h"
#include "engine/resources/TextResources.h"

const DepthSecretsDataGenerationResult& DepthSecretsLevelsScreenConfig::GetGenerationResult() const
{
    if (!_map)
        _map = ReadRecord<DepthSecretsDataGenerationResult>(_resources.LoadText("Configs/DiveMap"));
    return *_map;
}
