#include "game/dive/progress/DepthSecretsServicesInitializer.h"

#include "game/dive/DepthSecretsMechanicResolver.h"
#include "game/dive/route/DepthSecretsScreenServices.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/texts/LocalizationUtils.h"

DepthSecretsServicesInitializer::DepthSecretsServicesInitializer(
    const DepthSecretsLevelsScreenConfig& config, DepthSecretsLevelsService& levels,
    DepthSecretsDepthPointsService& depthPoints, DepthSecretsScreenDataService& line,
    DepthSecretsProgressService& progress, DepthSecretsRewardService& rewards, DepthSecretsMechanicResolver& gate,
    GlobalEventManager& events)
    : _config(config),
      _levels(levels),
      _depthPoints(depthPoints),
      _line(line),
      _progress(progress),
      _rewards(rewards)
{
    gate.OnEnabled.Add(this, &DepthSecretsServicesInitializer::InitializeServices);
    events.OnPlayerSettingsRestored.Add(this, &DepthSecretsServicesInitializer::ReInitialize);
}

void DepthSecretsServicesInitializer::InitializeServices()
{
    if (_isInitialized)
        return;
    const DepthSecretsDataGenerationResult& map = _config.GetGenerationResult();
    _levels.Setup(map);
    _depthPoints.Setup(map);
    _line.Setup(map);
    _progress.UpdateCurrentElement();
    _rewards.UpdateReward();
    _isInitialized = true;
    OnInitializedEvent();
}

void DepthSecretsServicesInitializer::ReInitialize()
{
    _isInitialized = false;
    InitializeServices();
}

DepthSecretsLocaleChangedHandler::DepthSecretsLocaleChangedHandler(
    const DepthSecretsServicesInitializer& initializer, DepthSecretsLevelsService& levels,
    DepthSecretsDepthPointsService& depthPoints, DepthSecretsProgressService& progress,
    DepthSecretsRewardService& rewards, LocalizationUtils& texts)
    : _initializer(initializer),
      _levels(levels),
      _depthPoints(depthPoints),
      _progress(progress),
      _rewards(rewards)
{
    texts.OnLocaleChangedEvent.Add(this, &DepthSecretsLocaleChangedHandler::HandleLocaleChanged);
}

void DepthSecretsLocaleChangedHandler::HandleLocaleChanged()
{
    if (!_initializer.IsInitialized())
        return;
    _levels.UpdateCurrentLevel();
    _depthPoints.UpdateCurrentDepthPoint(_levels.CurrentLevelId());
    _progress.UpdateCurrentElement();
    _rewards.UpdateReward();
    DataChanged();
}

bool DepthSecretsCheatService::TrySetLevelCheated(int levelNumber)
{
    if (!_initializer.IsInitialized() || !_progress.TrySetLevel(levelNumber))
        return false;
    _rewards.UpdateReward();
    LevelSetCheated();
    return true;
}
