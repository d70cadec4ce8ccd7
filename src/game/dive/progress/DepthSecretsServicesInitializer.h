#pragma once

#include "game/dive/progress/DepthSecretsRewardService.h"

class DepthSecretsLevelsScreenConfig;
class DepthSecretsMechanicResolver;
class DepthSecretsScreenDataService;
class GlobalEventManager;
class LocalizationUtils;

// Sets the dive up from the map and the saved data: when its gate opens, and after a restore.
class DepthSecretsServicesInitializer : public Object
{
public:
    DepthSecretsServicesInitializer(
        const DepthSecretsLevelsScreenConfig& config, DepthSecretsLevelsService& levels,
        DepthSecretsDepthPointsService& depthPoints, DepthSecretsScreenDataService& line,
        DepthSecretsProgressService& progress, DepthSecretsRewardService& rewards, DepthSecretsMechanicResolver& gate,
        GlobalEventManager& events);

    Event<> OnInitializedEvent;
    bool IsInitialized() const { return _isInitialized; }

    void InitializeServices();
    void ReInitialize();

private:
    const DepthSecretsLevelsScreenConfig& _config;
    DepthSecretsLevelsService& _levels;
    DepthSecretsDepthPointsService& _depthPoints;
    DepthSecretsScreenDataService& _line;
    DepthSecretsProgressService& _progress;
    DepthSecretsRewardService& _rewards;
    bool _isInitialized = false;
};

// Switches to the dive of the new language, because each language has its own.
class DepthSecretsLocaleChangedHandler : public Object
{
public:
    DepthSecretsLocaleChangedHandler(
        const DepthSecretsServicesInitializer& initializer, DepthSecretsLevelsService& levels,
        DepthSecretsDepthPointsService& depthPoints, DepthSecretsProgressService& progress,
        DepthSecretsRewardService& rewards, LocalizationUtils& texts);

    Event<> DataChanged;

    void HandleLocaleChanged();

private:
    const DepthSecretsServicesInitializer& _initializer;
    DepthSecretsLevelsService& _levels;
    DepthSecretsDepthPointsService& _depthPoints;
    DepthSecretsProgressService& _progress;
    DepthSecretsRewardService& _rewards;
};

// Lets developers jump to a level.
class DepthSecretsCheatService : public Object
{
public:
    DepthSecretsCheatService(
        const DepthSecretsServicesInitializer& initializer, DepthSecretsProgressService& progress,
        DepthSecretsRewardService& rewards)
        : _initializer(initializer),
          _progress(progress),
          _rewards(rewards)
    {
    }

    Event<> LevelSetCheated;

    // The number counts from 1.
    bool TrySetLevelCheated(int levelNumber);

private:
    const DepthSecretsServicesInitializer& _initializer;
    DepthSecretsProgressService& _progress;
    DepthSecretsRewardService& _rewards;
};
