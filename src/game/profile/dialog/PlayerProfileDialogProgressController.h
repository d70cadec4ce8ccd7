#pragma once

#include "base/tasks/Task.h"
#include "engine/controls/Button.h"

class AccountPlayerSettings;
class AppAnalytics;
class DailySessionCounterService;
class DialogsManager;
class FirestoreSyncController;
class InternetConnectionInfoService;
class Label;
class PlayerStatistics;

// The lower part of the profile: eleven counters, and the button that turns the cloud save on or off.
class PlayerProfileDialogProgressController : public Component
{
public:
    static PlayerProfileDialogProgressController& Build(Node& dialogPanel);

    void Construct(DailySessionCounterService& sessions);
    void UpdateInfo();

private:
    static void UpdateCounterText(Label& label, int value);
    static void UpdateProgressText(Label& label, int current, int total);
    void OnConnectFirestoreClick();
    void OnDisconnectFirestoreClick();
    Task<> SwitchSavingOff();
    // Shows a notification if the device is offline.
    bool CheckInternetAvailability();

    Service<const PlayerStatistics> _statistics;
    Service<const AccountPlayerSettings> _account;
    Service<DialogsManager> _dialogsManager;
    Service<FirestoreSyncController> _firestoreSyncController;
    Service<const InternetConnectionInfoService> _connection;
    Service<AppAnalytics> _analytics;
    // In the order of the tiles.
    std::vector<Ref<Label>> _numbers;
    Ref<Button> _connectFirestoreButton;
    Ref<Button> _disconnectFirestoreButton;
};
