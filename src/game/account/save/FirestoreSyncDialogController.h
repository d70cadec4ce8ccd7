#pragma once

#include "game/account/save/SaveProgressDialogController.h"

class AppAnalytics;
class CloudConnection;

// Offers to save the progress in an account. Opened by the settings, the profile and the dialog placements.
class FirestoreSyncDialogController : public SaveProgressDialogController
{
public:
    using Super = SaveProgressDialogController;
    static FirestoreSyncDialogController& Build(Node& parent) { return BuildAs<FirestoreSyncDialogController>(parent); }

    void OnSetup() override;
    void OnUpdate(float seconds) override;

protected:
    template <class T>
    static T& BuildAs(Node& parent)
    {
        return Super::BuildAs<T>(parent, "Firestore.SyncDialog.Title", "", "Firestore.SyncDialog.Connect.Button");
    }

    void ShowDialog(Callback<> onComplete) override;
    void OnCloseButtonClicked() override;
    void ReportSaveClick() override;
    bool IsStatusChange() const override { return true; }

private:
    Service<CloudConnection> _cloud;
    Service<AppAnalytics> _analytics;
    // Seconds until the button is next updated to the state of the connection.
    float _timer = 0;
};

// The same offer as a separate type of dialog. Nothing opens it at present.
class CheckFirestoreSyncDialogController : public FirestoreSyncDialogController
{
public:
    static CheckFirestoreSyncDialogController& Build(Node& parent)
    {
        return BuildAs<CheckFirestoreSyncDialogController>(parent);
    }
};
