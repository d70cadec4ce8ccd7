#pragma once

#include "base/events/Event.h"
#include "game/dive/route/DepthSecretsRouteModels.h"

class DepthSecretsPlayerSettings;

// The crosswords of the dive, and which of them comes next.
class DepthSecretsLevelsService : public Object
{
public:
    explicit DepthSecretsLevelsService(DepthSecretsPlayerSettings& settings) : _settings(settings) {}

    // The argument is the id of the completed level.
    Event<int> LevelPassed;

    void Setup(const DepthSecretsDataGenerationResult& map);
    // If the saved id is not on the map, the nearest one replaces it.
    void UpdateCurrentLevel();

    int CurrentLevelId() const { return _currentLevelId; }
    int LevelsCount() const { return _map->LevelsCount(); }
    const DepthSecretsLevelModel& GetLevel(int levelId) const { return _map->GetLevel(levelId); }
    const DepthSecretsLevelModel& FirstLevel() const { return GetLevel(0); }
    const DepthSecretsLevelModel& CurrentLevel() const { return GetLevel(_currentLevelId); }
    // After the last level, returns DepthSecretsLevelModel::Error().
    DepthSecretsLevelModel GetNextLevel() const;
    bool IsLevelLast(int levelId) const { return levelId + 1 == LevelsCount(); }

    // Whether the level was paid for, but not completed.
    bool IsCurrentLevelReopened() const;
    // After the last level, that one remains the current level.
    void PassCurrentLevel();
    void SetLevelCheated(int levelId);

private:
    DepthSecretsPlayerSettings& _settings;
    const DepthSecretsDataGenerationResult* _map = nullptr;
    int _currentLevelId = 0;
};

// The depth points, and which of them the player is diving towards. GetNextDepthPoint and GetPreviousDepthPoint return
// DepthSecretsDepthPointModel::Error() if there is none.
class DepthSecretsDepthPointsService : public Object
{
public:
    explicit DepthSecretsDepthPointsService(const DepthSecretsLevelsService& levels) : _levels(levels) {}

    void Setup(const DepthSecretsDataGenerationResult& map);
    // Keeps the current depth point if there is none ahead.
    void UpdateCurrentDepthPoint(int levelId);
    const DepthSecretsDepthPointModel& CurrentDepthPoint() const { return _current; }

    // The depth point at the end of this level's pack, and the one before that pack.
    DepthSecretsDepthPointModel GetNextDepthPoint(int levelId) const;
    DepthSecretsDepthPointModel GetPreviousDepthPoint(int levelId) const;
    DepthSecretsDepthPointModel GetCurrentLevelNextDepthPoint() const
    {
        return GetNextDepthPoint(_levels.CurrentLevelId());
    }

    const DepthSecretsDepthPointModel& GetById(int id) const { return _map->GetById(id); }
    std::optional<DepthSecretsDepthPointModel> TryGetDepthPoint(int levelId) const
    {
        return _map->TryGetDepthPoint(levelId);
    }
    int DepthPointsCount() const { return _map->DepthPointsCount(); }
    const std::vector<DepthSecretsDepthPointModel>& AllDepthPoints() const { return _map->AllDepthPoints; }

    bool IsDepthPointFirst(const DepthSecretsDepthPointModel& point) const { return point.Id == 0; }
    bool IsDepthPointLast(const DepthSecretsDepthPointModel& point) const { return point.Id + 1 == DepthPointsCount(); }
    std::optional<DepthSecretsDepthPointModel> TryGetNextDepthPoint(const DepthSecretsDepthPointModel& point) const;
    std::optional<DepthSecretsDepthPointModel> TryGetPreviousDepthPointFromCurrent() const;

    int GetNextDepth() const { return _current.Depth(); }
    // The depth at which the current pack began.
    int GetCurrentDepth() const;

private:
    const DepthSecretsLevelsService& _levels;
    const DepthSecretsDataGenerationResult* _map = nullptr;
    DepthSecretsDepthPointModel _current;
};
