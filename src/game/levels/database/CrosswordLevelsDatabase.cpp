#include "game/levels/database/CrosswordLevelsDatabase.h"

#include "game/dive/DepthSecretsPlayerSettings.h"

CrosswordLevelsDatabase::CrosswordLevelsDatabase(
    const TextResources& resources, const Files& files, const Clocks& clocks, LevelsPlayerSettings& settings,
    DepthSecretsPlayerSettings& dive)
    : MultyLangLevelsDatabase(
          JsonProvider("Levels4/Crossword", resources, files, clocks), settings,
          settings.LastCrosswordLevelsDatabaseUrlId),
      _dive(dive)
{
}

std::string CrosswordLevelsDatabase::GetDefaultLevelId(const std::string& locale) const
{
    return locale + "_cross_res_" + std::to_string(_dive.CurrentLevelId + 1) + "_1";
}
