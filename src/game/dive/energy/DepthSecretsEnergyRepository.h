#pragma once

#include "game/dive/DepthSecretsRemoteConfig.h"

class AppAnalytics;
class DepthSecretsPlayerSettings;

// The energy that dives cost. Every change goes through here and answers how much it really was.
class DepthSecretsEnergyRepository : public Object
{
public:
    DepthSecretsEnergyRepository(
        DepthSecretsPlayerSettings& settings, const DepthSecretsRemoteConfig& config, AppAnalytics& analytics)
        : _settings(settings),
          _config(config),
          _analytics(analytics)
    {
    }

    // By anything but time; also when nothing was left of the change.
    Event<int> EnergyChanged;
    Event<int> EnergyChangedOnTime;
    // It has just become full.
    Event<> Restored;
    Event<> RestoredOnNewDay;

    int CurrentEnergy() const;
    int MaxEnergy() const { return _config.GetConfigData().EnergyConfig.MaxEnergy; }
    // Gains may lift it above the cap.
    bool CanStoreInfiniteEnergy() const { return _config.GetConfigData().EnergyConfig.IsCollectOverMaxEnergy; }
    bool IsRestored() const { return CurrentEnergy() >= MaxEnergy(); }

    int ChangeEnergy(int energy) { return energy == 0 ? 0 : ChangeEnergyPrivate(energy, false); }
    // Time brings nothing to a full balance.
    int ChangeEnergyOnTime(int energy);
    int Restore(bool isOnNewDay = false);
    int RestoreOnNewDay() { return Restore(true); }

private:
    int GetEnergyToAdd(int energy) const;
    int ChangeEnergyPrivate(int energy, bool isOnNewDay);
    void Add(int delta);

    DepthSecretsPlayerSettings& _settings;
    const DepthSecretsRemoteConfig& _config;
    AppAnalytics& _analytics;
};

// What a level costs.
class DepthSecretsLevelsEnergyService : public Object
{
public:
    explicit DepthSecretsLevelsEnergyService(const DepthSecretsRemoteConfig& config) : _config(config) {}

    int GetEnergyForCurrentLevel() const { return _config.GetConfigData().EnergyConfig.EnergyPerLevel; }

private:
    const DepthSecretsRemoteConfig& _config;
};
