#pragma once

#include "game/dive/DepthSecretsSavedRecords.h"
#include "game/dive/progress/DepthSecretsLevelsService.h"
#include "kit/texts/Phrase.h"

// Converts the player's place in the dive to its saved form, and back.
class DepthSecretsProgressElementProvider : public Object
{
public:
    DepthSecretsProgressElementProvider(
        DepthSecretsPlayerSettings& settings, const DepthSecretsLevelsService& levels,
        const DepthSecretsDepthPointsService& depthPoints)
        : _settings(settings),
          _levels(levels),
          _depthPoints(depthPoints)
    {
    }

    DepthSecretsElement GetCurrentElement() const;
    // If the saved place does not match the current level, returns that level.
    DepthSecretsElement GetElement(const DepthSecretsProgressModel& model) const;
    void SaveElement(const DepthSecretsElement& element);
    DepthSecretsProgressModel GetModel(const DepthSecretsElement& element) const;

private:
    DepthSecretsPlayerSettings& _settings;
    const DepthSecretsLevelsService& _levels;
    const DepthSecretsDepthPointsService& _depthPoints;
};

// Where the player is: at the level to play, or at a depth point until its reward is collected.
class DepthSecretsProgressService : public Object
{
public:
    DepthSecretsProgressService(
        DepthSecretsProgressElementProvider& provider, DepthSecretsLevelsService& levels,
        DepthSecretsDepthPointsService& depthPoints)
        : _provider(provider),
          _levels(levels),
          _depthPoints(depthPoints)
    {
    }

    Event<> NewElementSet;

    // Reads the saved place again, for example after a change of language.
    void UpdateCurrentElement() { SetElement(_provider.GetCurrentElement()); }
    const DepthSecretsElement& CurrentElement() const { return _current; }
    void SetElement(const DepthSecretsElement& element);
    const DepthSecretsElement& ProgressToNextElement();

    // Null if the player is at the other kind of place.
    const DepthSecretsLevelModel* TryGetAsLevel() const { return std::get_if<DepthSecretsLevelModel>(&_current); }
    const DepthSecretsDepthPointModel* TryGetAsDepthPoint() const
    {
        return std::get_if<DepthSecretsDepthPointModel>(&_current);
    }
    // Both throw if the player is at the other kind of place.
    const DepthSecretsLevelModel& GetAsLevel() const { return std::get<DepthSecretsLevelModel>(_current); }
    const DepthSecretsDepthPointModel& GetAsDepthPoint() const
    {
        return std::get<DepthSecretsDepthPointModel>(_current);
    }
    bool IsCurrentElementLevel() const { return TryGetAsLevel(); }
    bool IsCurrentElementDepthPoint() const { return TryGetAsDepthPoint(); }

    bool IsGameModeCompleted() const;
    bool IsNoProgress() const { return IsCurrentElementLevel() && GetAsLevel().Id == 0; }
    // Where the current pack began, or the last depth point if the dive is completed.
    DepthSecretsElement DepthPointOrFirstLevel() const;
    // The id of the first level in the current pack.
    int GetCurrentPackId() const;

    // For developer tools. The number counts from 1.
    bool TrySetLevel(int levelNumber);

private:
    DepthSecretsProgressElementProvider& _provider;
    DepthSecretsLevelsService& _levels;
    DepthSecretsDepthPointsService& _depthPoints;
    DepthSecretsElement _current;
};

struct DepthSecretsLevelPassedResult
{
    // True if the level was the last one before a depth point, where the player is now.
    bool IsPackPassed = false;
    int PassedPackId = 0;
    int PassedLevelId = 0;
    // After the last level, the id of DepthSecretsLevelModel::Error().
    int NextLevelId = 0;
    // Despite its name, this is the depth at which the current pack began.
    int DepthPointId = 0;
};

class DepthSecretsLevelPassedHandler : public Object
{
public:
    DepthSecretsLevelPassedHandler(
        DepthSecretsProgressService& progress, DepthSecretsLevelsService& levels,
        DepthSecretsDepthPointsService& depthPoints)
        : _progress(progress),
          _levels(levels),
          _depthPoints(depthPoints)
    {
    }

    DepthSecretsLevelPassedResult PassCurrentLevel();

private:
    DepthSecretsProgressService& _progress;
    DepthSecretsLevelsService& _levels;
    DepthSecretsDepthPointsService& _depthPoints;
};

// The level and the depths that headers and the final screen show.
struct DepthSecretsProgressViewModel
{
    int LevelId = 0;
    int Depth = 0;
    int NextDepth = 0;

    static Phrase GetFormattedDepth(int depth) { return {"Crossword.End.Dialog.Depth", depth}; }
    Phrase GetFormattedCurrentDepth() const { return GetFormattedDepth(Depth); }
    Phrase GetFormattedCurrentLevel() const { return {"Level.Title", LevelId + 1}; }
    Phrase GetFormattedNextLevel() const { return {"Level.Title", LevelId + 2}; }
    // How much of the current pack is completed, from 0 to 1.
    float CalculateCurrentProgress() const
    {
        return NextDepth == Depth ? 1 : float(LevelId - Depth) / float(NextDepth - Depth);
    }
};

class DepthSecretsProgressViewModelFactory : public Object
{
public:
    DepthSecretsProgressViewModelFactory(
        const DepthSecretsProgressService& progress, const DepthSecretsLevelsService& levels,
        const DepthSecretsDepthPointsService& depthPoints)
        : _progress(progress),
          _levels(levels),
          _depthPoints(depthPoints)
    {
    }

    DepthSecretsProgressViewModel Create() const;

private:
    const DepthSecretsProgressService& _progress;
    const DepthSecretsLevelsService& _levels;
    const DepthSecretsDepthPointsService& _depthPoints;
};
