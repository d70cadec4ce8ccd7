#include "game/levels/database/CommonLevelsDatabase.h"

#include "kit/player/PlayerSettings.h"

CommonLevelsDatabase::CommonLevelsDatabase(
    const TextResources& resources, const Files& files, const Clocks& clocks, PlayerSettings& player)
    : MultyLangLevelsDatabase(
          JsonProvider("Levels4/Common", resources, files, clocks), player, player.LastCommonLevelsDatabaseUrlId)
{
}

std::string CommonLevelsDatabase::GetDefaultLevelId(const std::string& locale) const
{
    return locale + "_base_res_" + std::to_string(_player.TotalLevelId + 1) + "_1";
}
