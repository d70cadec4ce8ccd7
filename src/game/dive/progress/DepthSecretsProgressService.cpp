#include "game/dive/progress/DepthSecretsProgressService.h"

#include "game/dive/DepthSecretsPlayerSettings.h"

DepthSecretsElement DepthSecretsProgressElementProvider::GetCurrentElement() const
{
    return GetElement(_settings.CurrentElement);
}

DepthSecretsElement DepthSecretsProgressElementProvider::GetElement(const DepthSecretsProgressModel& model) const
{
    if (model.ElementType == DepthSecretsElementType::DepthPoint && model.Id >= 0)
    {
        const DepthSecretsDepthPointModel& point =
            _depthPoints.GetById(std::min(model.Id, _depthPoints.DepthPointsCount() - 1));
        if (std::min(point.Depth(), _levels.LevelsCount() - 1) == _levels.CurrentLevelId())
            return point;
    }
    return _levels.CurrentLevel();
}

void DepthSecretsProgressElementProvider::SaveElement(const DepthSecretsElement& element)
{
    _settings.CurrentElement = GetModel(element);
}

DepthSecretsProgressModel DepthSecretsProgressElementProvider::GetModel(const DepthSecretsElement& element) const
{
    if (const auto* point = std::get_if<DepthSecretsDepthPointModel>(&element))
        return {point->Id, _depthPoints.IsDepthPointLast(*point), DepthSecretsElementType::DepthPoint};
    const int id = RouteStopOf(element).Id;
    return {id, _levels.IsLevelLast(id), DepthSecretsElementType::Level};
}

void DepthSecretsProgressService::SetElement(const DepthSecretsElement& element)
{
    _current = element;
    _provider.SaveElement(element);
    NewElementSet();
}

const DepthSecretsElement& DepthSecretsProgressService::ProgressToNextElement()
{
    const DepthSecretsDepthPointModel& ahead = _depthPoints.CurrentDepthPoint();
    if (ahead.LevelId == _levels.CurrentLevelId() && (IsCurrentElementLevel() || IsGameModeCompleted()))
        SetElement(ahead);
    else
        SetElement(IsCurrentElementDepthPoint() ? _levels.CurrentLevel() : _levels.GetNextLevel());
    return _current;
}

bool DepthSecretsProgressService::IsGameModeCompleted() const
{
    return IsCurrentElementDepthPoint() && _depthPoints.IsDepthPointLast(GetAsDepthPoint());
}

DepthSecretsElement DepthSecretsProgressService::DepthPointOrFirstLevel() const
{
    if (IsGameModeCompleted())
        return _current;
    if (const auto previous = _depthPoints.TryGetPreviousDepthPointFromCurrent())
        return *previous;
    return _levels.FirstLevel();
}

int DepthSecretsProgressService::GetCurrentPackId() const
{
    const DepthSecretsElement start = DepthPointOrFirstLevel();
    const auto* point = std::get_if<DepthSecretsDepthPointModel>(&start);
    return point ? point->Depth() : 0;
}

bool DepthSecretsProgressService::TrySetLevel(int levelNumber)
{
    if (levelNumber < 1 || levelNumber > _levels.LevelsCount())
        return false;
    _levels.SetLevelCheated(levelNumber - 1);
    _depthPoints.UpdateCurrentDepthPoint(levelNumber - 1);
    SetElement(_levels.CurrentLevel());
    return true;
}

DepthSecretsLevelPassedResult DepthSecretsLevelPassedHandler::PassCurrentLevel()
{
    DepthSecretsLevelPassedResult result{
        .PassedPackId = _progress.GetCurrentPackId(),
        .PassedLevelId = _levels.CurrentLevelId(),
        .NextLevelId = _levels.GetNextLevel().Id};
    _progress.ProgressToNextElement();
    _depthPoints.UpdateCurrentDepthPoint(result.NextLevelId);
    _levels.PassCurrentLevel();
    result.IsPackPassed = _progress.IsCurrentElementDepthPoint();
    result.DepthPointId = _depthPoints.GetCurrentDepth();
    return result;
}

DepthSecretsProgressViewModel DepthSecretsProgressViewModelFactory::Create() const
{
    const int next = _depthPoints.GetNextDepth();
    return {_levels.CurrentLevelId(), _progress.IsGameModeCompleted() ? next : _depthPoints.GetCurrentDepth(), next};
}
