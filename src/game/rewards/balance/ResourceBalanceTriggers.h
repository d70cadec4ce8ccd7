#pragma once

#include "base/container/Container.h"
#include "game/rewards/balance/ResourceBalanceDataUpdater.h"

// Measures when the balance system becomes active, and every few levels after that. While the system is inactive, a
// newer document takes effect at once; otherwise only after the next measurement.
class ResourceBalanceTriggers : public Object, public IInitializable
{
public:
    ResourceBalanceTriggers(
        ResourceBalanceActivator& activator, const ResourceBalanceConfigProvider& config,
        ResourceBalanceConfigUpdater& configUpdater, const ResourceBalanceDataProvider& data,
        ResourceBalanceDataUpdater& dataUpdater, ResourceBalanceRemoteConfig& remote, const PlayerSettings& player,
        GlobalEventManager& events, QuestsEvents& quests)
        : _activator(activator),
          _config(config),
          _configUpdater(configUpdater),
          _data(data),
          _dataUpdater(dataUpdater),
          _remote(remote),
          _player(player),
          _events(events),
          _quests(quests)
    {
    }

    void Initialize() override;

private:
    void OnRemoteConfigLoaded();
    void OnActiveChanged(bool isActive);
    void MeasureWhenDue();

    ResourceBalanceActivator& _activator;
    const ResourceBalanceConfigProvider& _config;
    ResourceBalanceConfigUpdater& _configUpdater;
    const ResourceBalanceDataProvider& _data;
    ResourceBalanceDataUpdater& _dataUpdater;
    ResourceBalanceRemoteConfig& _remote;
    const PlayerSettings& _player;
    GlobalEventManager& _events;
    QuestsEvents& _quests;
};
