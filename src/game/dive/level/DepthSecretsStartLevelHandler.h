#pragma once

#include "game/dive/energy/DepthSecretsEnergyViewBase.h"

class DepthSecretsLevelsEnergyService;
class DepthSecretsLevelsService;
class DepthSecretsPlayerSettings;
class DepthSecretsProgressService;
class DialogsManager;

// Takes the energy for a level, or offers more if the player has too little.
class DepthSecretsStartLevelHandler : public Object
{
public:
    DepthSecretsStartLevelHandler(
        const DepthSecretsLevelsEnergyService& prices, const DepthSecretsLevelsService& levels,
        const DepthSecretsProgressService& progress, DepthSecretsEnergyRepository& energy,
        DepthSecretsPlayerSettings& settings, DialogsManager& dialogs)
        : _prices(prices),
          _levels(levels),
          _progress(progress),
          _energy(energy),
          _settings(settings),
          _dialogs(dialogs)
    {
    }

    // Both are for the energy dialog, and stay until they are replaced.
    DepthSecretsStartLevelHandler& SetupOuterEnergyView(DepthSecretsEnergyViewBase& view);
    DepthSecretsStartLevelHandler& SetupDialogCancelAction(Callback<> action);

    // Only the level at which the player stands can be played.
    bool IsLevelCurrent(int levelId) const;
    // Returns true if the level is paid for. A level that was paid before can be continued for free.
    bool TryStartLevel(int levelId);

private:
    const DepthSecretsLevelsEnergyService& _prices;
    const DepthSecretsLevelsService& _levels;
    const DepthSecretsProgressService& _progress;
    DepthSecretsEnergyRepository& _energy;
    DepthSecretsPlayerSettings& _settings;
    DialogsManager& _dialogs;
    Ref<DepthSecretsEnergyViewBase> _outerEnergyView;
    Callback<> _cancelAction;
};
