#include "game/dive/energy/DepthSecretsEnergyRepository.h"

#include "game/analytics/AppAnalytics.h"
#include "game/dive/DepthSecretsPlayerSettings.h"

#include <climits>

int DepthSecretsEnergyRepository::CurrentEnergy() const
{
    return std::max<int>(_settings.EnergyCount, 0);
}

int DepthSecretsEnergyRepository::GetEnergyToAdd(int energy) const
{
    const int limit = energy < 0 || CanStoreInfiniteEnergy() ? INT_MAX : MaxEnergy();
    return std::clamp(energy, -CurrentEnergy(), limit - CurrentEnergy());
}

void DepthSecretsEnergyRepository::Add(int delta)
{
    if (delta == 0)
        return;
    _settings.EnergyCount = CurrentEnergy() + delta;
    if (CurrentEnergy() == 0)
        _analytics.TrackCrosswordNoEnergy();
}

int DepthSecretsEnergyRepository::ChangeEnergyPrivate(int energy, bool isOnNewDay)
{
    const bool wasRestored = IsRestored();
    const int delta = GetEnergyToAdd(energy);
    Add(delta);
    if (IsRestored() && !wasRestored)
    {
        if (isOnNewDay)
            RestoredOnNewDay();
        Restored();
    }
    EnergyChanged(delta);
    return delta;
}

int DepthSecretsEnergyRepository::ChangeEnergyOnTime(int energy)
{
    if (energy <= 0 || IsRestored())
        return 0;
    const int delta = GetEnergyToAdd(energy);
    Add(delta);
    if (IsRestored())
        Restored();
    EnergyChangedOnTime(delta);
    return delta;
}

int DepthSecretsEnergyRepository::Restore(bool isOnNewDay)
{
    return IsRestored() ? 0 : ChangeEnergyPrivate(MaxEnergy() - CurrentEnergy(), isOnNewDay);
}
