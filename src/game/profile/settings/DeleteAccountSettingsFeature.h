#pragma once

#include "game/account/save/FirestoreSyncController.h"
#include "game/profile/settings/DeleteAccountDialogController.h"
#include "game/profile/settings/SettingsDialogController.h"
#include "kit/dialogs/DialogsManager.h"

// The button "Delete account", for players who are signed in. Its dialog opens once the settings have closed.
class DeleteAccountSettingsFeature : public Object, public ISettingsFeature
{
public:
    DeleteAccountSettingsFeature(DialogsManager& dialogs, FirestoreSyncController& cloudSave)
        : _dialogs(dialogs),
          _firestoreSyncController(cloudSave)
    {
    }

    SettingsFeatureType Type() const override { return SettingsFeatureType::DeleteAccount; }
    bool IsAvailable() const override { return _firestoreSyncController.IsAuthenticated(); }

    void Open() override
    {
        SettingsDialogController& settings = *_dialogs.GetDialog<SettingsDialogController>();
        settings.OnClosed.Add(
            &_dialogs, [](DialogsManager& dialogs) { dialogs.ShowDialog<DeleteAccountDialogController>(); });
        settings.CloseDialog();
    }

private:
    DialogsManager& _dialogs;
    FirestoreSyncController& _firestoreSyncController;
};
