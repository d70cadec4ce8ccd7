#pragma once

#include "game/dive/DepthSecretsRemoteConfig.h"

class AppAnalytics;
class DepthSecretsPlayerSettings;

// The energy that levels of the dive cost. Everything that spends, adds or refills energy goes through here. The
// functions return by how much the energy has really changed.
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

    // Raised for every change except refilling over time, even if the limits have reduced it to 0.
    Event<int> EnergyChanged;
    Event<int> EnergyChangedOnTime;
    // Raised when the energy has just become full.
    Event<> Restored;
    Event<> RestoredOnNewDay;

    int CurrentEnergy() const;
    int MaxEnergy() const { return _config.GetConfigData().EnergyConfig.MaxEnergy; }
    // Whether rewards and purchases may raise the energy above the maximum.
    bool CanStoreInfiniteEnergy() const { return _config.GetConfigData().EnergyConfig.IsCollectOverMaxEnergy; }
    bool IsRestored() const { return CurrentEnergy() >= MaxEnergy(); }

    int ChangeEnergy(int energy) { return energy == 0 ? 0 : ChangeEnergyPrivate(energy, false); }
    // Adds nothing if the energy is full.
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
