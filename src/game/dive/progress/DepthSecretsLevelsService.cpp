#include "game/dive/progress/DepthSecretsLevelsService.h"

#include "game/dive/DepthSecretsPlayerSettings.h"

void DepthSecretsLevelsService::Setup(const DepthSecretsDataGenerationResult& map)
{
    _map = &map;
    UpdateCurrentLevel();
}

void DepthSecretsLevelsService::UpdateCurrentLevel()
{
    _currentLevelId = std::clamp<int>(_settings.CurrentLevelId, 0, LevelsCount() - 1);
    // The saved id has to be valid as well, because the crossword is chosen by it.
    if (_settings.CurrentLevelId != _currentLevelId)
        _settings.CurrentLevelId = _currentLevelId;
}

DepthSecretsLevelModel DepthSecretsLevelsService::GetNextLevel() const
{
    return IsLevelLast(_currentLevelId) ? DepthSecretsLevelModel::Error() : GetLevel(_currentLevelId + 1);
}

bool DepthSecretsLevelsService::IsCurrentLevelReopened() const
{
    return _settings.IsLevelOpened || _settings.IsLevelPaid;
}

void DepthSecretsLevelsService::PassCurrentLevel()
{
    const int passed = _currentLevelId;
    if (!IsLevelLast(passed))
        _settings.CurrentLevelId = ++_currentLevelId;
    LevelPassed(passed);
}

void DepthSecretsLevelsService::SetLevelCheated(int levelId)
{
    if (levelId < 0 || levelId >= LevelsCount())
        return;
    _settings.ResetLevelOpened();
    _settings.CurrentLevelId = _currentLevelId = levelId;
}

void DepthSecretsDepthPointsService::Setup(const DepthSecretsDataGenerationResult& map)
{
    _map = &map;
    UpdateCurrentDepthPoint(_levels.CurrentLevelId());
}

void DepthSecretsDepthPointsService::UpdateCurrentDepthPoint(int levelId)
{
    if (const DepthSecretsDepthPointModel next = GetNextDepthPoint(levelId); !next.IsError())
        _current = next;
}

DepthSecretsDepthPointModel DepthSecretsDepthPointsService::GetNextDepthPoint(int levelId) const
{
    const auto next = std::ranges::lower_bound(AllDepthPoints(), levelId, {}, &DepthSecretsDepthPointModel::LevelId);
    return levelId < 0 || next == AllDepthPoints().end() ? DepthSecretsDepthPointModel::Error() : *next;
}

DepthSecretsDepthPointModel DepthSecretsDepthPointsService::GetPreviousDepthPoint(int levelId) const
{
    const auto next = std::ranges::lower_bound(AllDepthPoints(), levelId, {}, &DepthSecretsDepthPointModel::LevelId);
    return next == AllDepthPoints().begin() ? DepthSecretsDepthPointModel::Error() : *std::prev(next);
}

std::optional<DepthSecretsDepthPointModel> DepthSecretsDepthPointsService::TryGetNextDepthPoint(
    const DepthSecretsDepthPointModel& point) const
{
    return IsDepthPointLast(point) ? std::nullopt : std::optional(GetById(point.Id + 1));
}

std::optional<DepthSecretsDepthPointModel> DepthSecretsDepthPointsService::TryGetPreviousDepthPointFromCurrent() const
{
    return IsDepthPointFirst(_current) ? std::nullopt : std::optional(GetById(_current.Id - 1));
}

int DepthSecretsDepthPointsService::GetCurrentDepth() const
{
    return IsDepthPointFirst(_current) ? 0 : GetPreviousDepthPoint(_levels.CurrentLevelId()).Depth();
}
