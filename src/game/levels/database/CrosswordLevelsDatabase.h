#pragma once

#include "game/levels/database/MultyLangLevelsDatabase.h"
#include "game/levels/database/WordRecords.h"

class DepthSecretsPlayerSettings;

// The crosswords of the dive.
class CrosswordLevelsDatabase : public MultyLangLevelsDatabase<CrosswordMetadata, CrosswordWordData>
{
public:
    CrosswordLevelsDatabase(
        const TextResources& resources, const Files& files, const Clocks& clocks, LevelsPlayerSettings& settings,
        DepthSecretsPlayerSettings& dive);

protected:
    std::string GetDefaultLevelId(const std::string& locale) const override;

private:
    DepthSecretsPlayerSettings& _dive;
};
