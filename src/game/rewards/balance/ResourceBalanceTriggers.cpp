#include "game/rewards/balance/ResourceBalanceTriggers.h"

#include "game/progress/QuestsEvents.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/player/PlayerSettings.h"

// The activator has subscribed to OnLevelComplete earlier, so it is up to date when MeasureWhenDue asks it.
void ResourceBalanceTriggers::Initialize()
{
    _remote.SubscribeAndApply(this, &ResourceBalanceTriggers::OnRemoteConfigLoaded);
    _activator.OnActiveChanged.Add(this, &ResourceBalanceTriggers::OnActiveChanged);
    _dataUpdater.OnDataUpdated.Add(&_configUpdater, &ResourceBalanceConfigUpdater::UpdateConfig);
    _events.OnPlayerSettingsRestored.Add(this, &ResourceBalanceTriggers::MeasureWhenDue);
    _quests.OnLevelComplete.Add(this, &ResourceBalanceTriggers::MeasureWhenDue);
    MeasureWhenDue();
}

void ResourceBalanceTriggers::OnRemoteConfigLoaded()
{
    if (!_activator.IsActive())
        _configUpdater.UpdateConfig();
}

void ResourceBalanceTriggers::OnActiveChanged(bool isActive)
{
    if (isActive)
        _dataUpdater.UpdateData();
    else
        _configUpdater.UpdateConfig();
}

void ResourceBalanceTriggers::MeasureWhenDue()
{
    if (!_activator.IsActive())
        return;
    const auto last = _data.TryGetData();
    if (!last || _player.TotalLevelId - last->TotalLevelId >= _config.GetConfig().LevelData.LevelUpdateInterval)
        _dataUpdater.UpdateData();
}
