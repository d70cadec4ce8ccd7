#pragma once

#include "game/account/save/SaveProgressDialogController.h"

class AppAnalytics;
class CloudConnection;

// The offer of the settings, and of whoever else sees a game that is not kept yet.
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
    // Seconds until the button's look follows the network again.
    float _timer = 0;
};

// The same offer, for whoever must tell it apart from that of the settings.
class CheckFirestoreSyncDialogController : public FirestoreSyncDialogController
{
public:
    static CheckFirestoreSyncDialogController& Build(Node& parent)
    {
        return BuildAs<CheckFirestoreSyncDialogController>(parent);
    }
};
