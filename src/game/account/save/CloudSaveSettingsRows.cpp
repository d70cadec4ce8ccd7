#include "game/account/save/CloudSaveSettingsRows.h"

#include "game/account/AccountPlayerSettings.h"
#include "game/account/save/FirestoreSyncController.h"
#include "game/account/save/FirestoreSyncDialogController.h"
#include "game/account/save/SaveProgressDialogView.h"
#include "game/analytics/AppAnalytics.h"
#include "game/profile/settings/SettingsDialogController.h"
#include "kit/dialogs/DialogsManager.h"
#include "services/device/InternetConnectionInfoService.h"

namespace
{
// Disables one of the two rows while the other one is working.
Ref<SettingsDialogController> DisableSettingsRow(DialogsManager& dialogs, SettingsFeatureType type)
{
    const Ref<SettingsDialogController> settings = dialogs.GetDialog<SettingsDialogController>();
    if (settings)
        settings->SetFeatureInteractable(type, false);
    return settings;
}

void EnableSettingsRow(const Ref<SettingsDialogController>& settings, SettingsFeatureType type)
{
    if (!settings)
        return;
    settings->SetFeatureInteractable(type, true);
    settings->UpdateDialogViews();
}
}

bool SaveProgressSettingsRow::IsAvailable() const
{
    return !_account.FirestoreProgressSaveStatus;
}

// The reports of the two rows are swapped. This must stay so, because those who evaluate them rely on it.
void SaveProgressSettingsRow::Open()
{
    const auto settings = DisableSettingsRow(_dialogs, SettingsFeatureType::RestoreProgress);
    _analytics.TrackSettingsRestoreProgressClickEvent();
    _dialogs.ShowDialog<FirestoreSyncDialogController>().OnClosed.Add(
        this,
        [settings](SaveProgressSettingsRow& self)
        {
            if (self._account.FirestoreProgressSaveStatus)
                self._account.IsFirestoreProgressRestored = true;
            EnableSettingsRow(settings, SettingsFeatureType::RestoreProgress);
        });
}

bool RestoreProgressSettingsRow::IsAvailable() const
{
    return !_account.IsFirestoreProgressRestored && !_account.FirestoreProgressSaveStatus;
}

void RestoreProgressSettingsRow::Open()
{
    if (_restoring.IsEnded())
        _restoring = RestoreProgress();
}

Task<> RestoreProgressSettingsRow::RestoreProgress()
{
    _analytics.TrackSettingsSaveProgressClickEvent();
    // Signing in would wait for a network, and the sheet would open much later, in the middle of a level.
    if (!_connection.IsConnected())
        co_return ShowSaveProgressToast(_dialogs, NotificationDialogType::NoInternetConnection);
    const auto settings = DisableSettingsRow(_dialogs, SettingsFeatureType::SaveProgress);
    if (co_await _sync.SetSavePlayerProgressStatus(true))
        _account.IsFirestoreProgressRestored = true;
    EnableSettingsRow(settings, SettingsFeatureType::SaveProgress);
}
