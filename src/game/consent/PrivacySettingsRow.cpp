#include "game/consent/PrivacySettingsRow.h"

#include "base/tasks/WhenAny.h"
#include "game/analytics/AppAnalytics.h"
#include "game/consent/ConsentManager.h"
#include "game/profile/settings/SettingsDialogController.h"
#include "kit/dialogs/DialogsManager.h"

bool PrivacySettingsRow::IsAvailable() const
{
    return _consent.ArePrivacyOptionsRequired();
}

Task<> PrivacySettingsRow::OnOpenConsentClick()
{
    _analytics.TrackSettingsCMPClickEvent();
    LockSettings(true);
    co_await IgnoreErrors(_consent.ShowPreferences());
    LockSettings(false);
}

void PrivacySettingsRow::LockSettings(bool isLocked)
{
    isLocked ? _dialogs.LockBackButton(*this) : _dialogs.UnlockBackButton(*this);
    if (isLocked)
        _settings = _dialogs.GetDialog<SettingsDialogController>();
    if (!_settings)
        return;
    _settings->SetCloseOnBackgroundClick(!isLocked);
    _settings->SetFeatureInteractable(Type(), !isLocked);
}
