#pragma once

#include "base/objects/Ref.h"
#include "base/tasks/Task.h"
#include "game/profile/settings/ISettingsFeature.h"

class AppAnalytics;
class ConsentManager;
class DialogsManager;
class SettingsDialogController;

// "Privacy" in the settings, for players who are asked for consent. It shows the form again.
class PrivacySettingsRow : public Object, public ISettingsFeature
{
public:
    PrivacySettingsRow(ConsentManager& consent, DialogsManager& dialogs, AppAnalytics& analytics)
        : _consent(consent),
          _dialogs(dialogs),
          _analytics(analytics)
    {
    }

    SettingsFeatureType Type() const override { return SettingsFeatureType::Privacy; }
    bool IsAvailable() const override;
    void Open() override { OnOpenConsentClick(); }

private:
    Task<> OnOpenConsentClick();
    // Keeps the settings open and this row disabled while the form is shown.
    void LockSettings(bool isLocked);

    ConsentManager& _consent;
    DialogsManager& _dialogs;
    AppAnalytics& _analytics;
    Ref<SettingsDialogController> _settings;
};
