#include "game/levels/MainLevelInfo.h"

#include "kit/player/PlayerSettings.h"

MainLevelInfo::MainLevelInfo(
    int totalLevelId, ILevelSelectService& selectService, ILevelPostProcessService& postProcessService,
    const PacksConfig& packs, CommonLevelsDatabase& database, const RemoteValues& config, Random& random,
    PlayerSettings& player)
    : DefaultLevelInfoBase(totalLevelId, selectService, postProcessService, packs, database, config, random),
      _player(player)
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
        _player.IsLevelOpened = true;
    else
        _player.IsLevelOpened.Delete();
}

bool MainLevelInfo::IsReopen() const
{
    return _player.IsLevelOpened || _player.TotalLevelId > TotalLevelId;
}
