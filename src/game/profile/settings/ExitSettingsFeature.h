#pragma once

#include "game/profile/settings/ConfirmExitDialogController.h"
#include "game/profile/settings/SettingsDialogController.h"
#include "kit/config/RemoteValues.h"
#include "kit/dialogs/DialogsManager.h"

// The button "Leave game". It closes the settings and asks the player to confirm.
class ExitSettingsFeature : public Object, public ISettingsFeature
{
public:
    ExitSettingsFeature(DialogsManager& dialogs, const RemoteValues& values) : _dialogs(dialogs), _values(values) {}

    SettingsFeatureType Type() const override { return SettingsFeatureType::Exit; }
    bool IsAvailable() const override { return _values.AppExitButtonEnabled(); }

    void Open() override
    {
        _dialogs.ShowDialog<ConfirmExitDialogController>();
        _dialogs.CloseAllDialogsImmediately<SettingsDialogController>();
    }

private:
    DialogsManager& _dialogs;
    const RemoteValues& _values;
};
