#pragma once

#include "game/levels/database/MultyLangLevelsDatabase.h"
#include "game/levels/database/WordRecords.h"

class PlayerSettings;

// The main and the daily levels.
class CommonLevelsDatabase : public MultyLangLevelsDatabase<CommonMetadata, CommonWordData>
{
public:
    CommonLevelsDatabase(
        const TextResources& resources, const Files& files, const Clocks& clocks, LevelsPlayerSettings& settings,
        const PlayerSettings& player);

protected:
    std::string GetDefaultLevelId(const std::string& locale) const override;

private:
    const PlayerSettings& _player;
};
