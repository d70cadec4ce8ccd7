// Generates the map of the dive from its templates. Saved games depend on it: it may grow, but what exists must never
// change.
//
//     ninja -C build/test make_dive_map && build/test/make_dive_map > content/configs/DiveMap.json

#include "base/json/Records.h"
#include "base/random/Random.h"
#include "base/text/Split.h"
#include "game/dive/route/DepthSecretsLevelsScreenConfig.h"

#include <iostream>

int main()
{
    Random random(1);
    const auto map = DepthSecretsMapTemplateParameters::GameTemplates().GenerateLevels(
        DepthSecretsLevelsScreenConfig::LevelsCount, random);
    std::cout << Replace(WriteRecord(map), "{\"id\"", "\n{\"id\"") << '\n';
}
