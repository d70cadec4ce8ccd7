#include "game/levels/MainLevelInfo.h"

#include "game/levels/LevelsPlayerSettings.h"
#include "kit/player/PlayerSettings.h"

MainLevelInfo::MainLevelInfo(
    int totalLevelId, ILevelSelectService& selectService, ILevelPostProcessService& postProcessService,
    const PacksConfig& packs, CommonLevelsDatabase& database, const RemoteValues& config, Random& random,
    PlayerSettings& player, LevelsPlayerSettings& settings)
    : DefaultLevelInfoBase(totalLevelId, selectService, postProcessService, packs, database, config, random),
      _player(player),
      _settings(settings)
{
    IsScoringLevel = _player.PackId() == PackId && _player.LevelInPackId() == LevelInPackId;
    SetupWords();
}

std::optional<LevelInfoState> MainLevelInfo::TryLoadLevelInfoState()
{
    const std::string text = _player.BoardState;
    return text.empty() ? std::nullopt : std::optional(LevelInfoHelper::DeserializeLevelInfoState(text));
}

void MainLevelInfo::SaveLevelInfoState()
{
    _player.BoardState = LevelInfoHelper::SerializeLevelInfoState(State);
}

void MainLevelInfo::SetLevelOpened(bool isOpened)
{
    LevelInfo::SetLevelOpened(isOpened);
    if (isOpened)
        _settings.IsLevelOpened = true;
    else
        _settings.IsLevelOpened.Delete();
}

bool MainLevelInfo::IsReopen() const
{
    return _settings.IsLevelOpened || _player.TotalLevelId > TotalLevelId;
}
