#pragma once

#include "base/objects/Ref.h"
#include "base/tasks/Task.h"
#include "game/profile/settings/ISettingsFeature.h"

class AccountPlayerSettings;
class AppAnalytics;
class DialogsManager;
class FirestoreSyncController;
class InternetConnectionInfoService;

// The row "Save progress" in the settings, shown while saving is off. It opens the dialog that offers an account.
class SaveProgressSettingsRow : public Object, public ISettingsFeature
{
public:
    SaveProgressSettingsRow(AccountPlayerSettings& account, DialogsManager& dialogs, AppAnalytics& analytics)
        : _account(account),
          _dialogs(dialogs),
          _analytics(analytics)
    {
    }

    SettingsFeatureType Type() const override { return SettingsFeatureType::SaveProgress; }
    bool IsAvailable() const override;
    void Open() override;

private:
    AccountPlayerSettings& _account;
    DialogsManager& _dialogs;
    AppAnalytics& _analytics;
};

// The row "Restore progress" in the settings, shown until saving has been on once. It opens the sign-in sheet directly.
class RestoreProgressSettingsRow : public Object, public ISettingsFeature
{
public:
    RestoreProgressSettingsRow(
        AccountPlayerSettings& account, DialogsManager& dialogs, AppAnalytics& analytics, FirestoreSyncController& sync,
        const InternetConnectionInfoService& connection)
        : _account(account),
          _dialogs(dialogs),
          _analytics(analytics),
          _sync(sync),
          _connection(connection)
    {
    }

    SettingsFeatureType Type() const override { return SettingsFeatureType::RestoreProgress; }
    bool IsAvailable() const override;
    void Open() override;

private:
    Task<> RestoreProgress();

    AccountPlayerSettings& _account;
    DialogsManager& _dialogs;
    AppAnalytics& _analytics;
    FirestoreSyncController& _sync;
    const InternetConnectionInfoService& _connection;
    Task<> _restoring = Task<>::From();
};
