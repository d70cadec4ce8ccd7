#include "game/dive/level/DepthSecretsStartLevelHandler.h"

#include "game/dive/DepthSecretsPlayerSettings.h"
#include "game/dive/energy/DepthSecretsEnergyRepository.h"
#include "game/dive/energy/DepthSecretsRestoreEnergyDialogController.h"
#include "game/dive/progress/DepthSecretsProgressService.h"
#include "kit/dialogs/DialogsManager.h"

DepthSecretsStartLevelHandler& DepthSecretsStartLevelHandler::SetupOuterEnergyView(DepthSecretsEnergyViewBase& view)
{
    _outerEnergyView = view;
    return *this;
}

DepthSecretsStartLevelHandler& DepthSecretsStartLevelHandler::SetupDialogCancelAction(Callback<> action)
{
    _cancelAction = std::move(action);
    return *this;
}

bool DepthSecretsStartLevelHandler::IsLevelCurrent(int levelId) const
{
    return levelId == _levels.CurrentLevelId() && _progress.IsCurrentElementLevel();
}

bool DepthSecretsStartLevelHandler::TryStartLevel(int levelId)
{
    if (!IsLevelCurrent(levelId))
        return false;
    const int cost = _levels.IsCurrentLevelReopened() ? 0 : _prices.GetEnergyForCurrentLevel();
    if (_energy.CurrentEnergy() >= cost)
    {
        _energy.ChangeEnergy(-cost);
        _settings.IsLevelPaid = true;
        return true;
    }
    auto& dialog = _dialogs.ShowDialog<DepthSecretsRestoreEnergyDialogController>();
    dialog.SetupOuterEnergyView(_outerEnergyView);
    dialog.OnCancel.Add(_cancelAction);
    return false;
}
