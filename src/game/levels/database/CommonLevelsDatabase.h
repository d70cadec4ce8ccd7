#pragma once

#include "game/levels/database/MultyLangLevelsDatabase.h"
#include "game/levels/database/WordRecords.h"

// The main and the daily levels.
class CommonLevelsDatabase : public MultyLangLevelsDatabase<CommonMetadata, CommonWordData>
{
public:
    CommonLevelsDatabase(
        const TextResources& resources, const Files& files, const Clocks& clocks, PlayerSettings& player);

protected:
    std::string GetDefaultLevelId(const std::string& locale) const override;
};
