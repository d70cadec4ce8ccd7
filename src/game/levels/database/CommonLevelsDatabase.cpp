#include "game/levels/database/CommonLevelsDatabase.h"

#include "kit/player/PlayerSettings.h"

CommonLevelsDatabase::CommonLevelsDatabase(
    const TextResources& resources, const Files& files, const Clocks& clocks, LevelsPlayerSettings& settings,
    const PlayerSettings& player)
    : MultyLangLevelsDatabase(
          JsonProvider("Levels4/Common", resources, files, clocks), settings, settings.LastCommonLevelsDatabaseUrlId),
      _player(player)
{
}

std::string CommonLevelsDatabase::GetDefaultLevelId(const std::string& locale) const
{
    return locale + "_base_res_" + std::to_string(_player.TotalLevelId + 1) + "_1";
}
