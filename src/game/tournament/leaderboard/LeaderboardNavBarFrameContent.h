#pragma once

#include "base/tasks/Task.h"
#include "game/screens/navigation/NavBarFrameContent.h"
#include "game/screens/navigation/NavBarFrameRouterController.h"
#include "kit/sound/AudioName.h"

class AccountPlayerSettings;
class AppAnalytics;
class DailySessionCounterService;
class Device;
class DialogsManager;
class FirestoreProvider;
class GlobalEventManager;
class InputController;
class LeaderboardDialogView;
class LeaderboardDocuments;
class LeaderboardPlayerSettings;
class LeaderboardRosterView;
class MyDtTime;
class PlayerProgressSettings;
class SoundManager;
class UnLockerController;

// The tab of the leaderboard: this month or all time, in the world or the player's region.
class LeaderboardNavBarFrameContent : public NavBarFrameContent, public INavBarActivateListener
{
public:
    static LeaderboardNavBarFrameContent& Build(Node& page, const NavBarTab& tab);
    void Construct(GlobalEventManager& events, DailySessionCounterService& sessions);

    void OnNavBarActivate() override;

private:
    void OnDateChanged();
    void OfferCloudSave();
    void Open();
    void OnIntervalToggleChanged(bool isAllTime);
    void OnRegionToggleChanged(bool isLocal);
    Task<> ChangeSegment(AudioName sound);
    void OnToggleChanged();
    Task<> UpdateRoster();
    int Score() const;
    // Of the chosen list.
    std::string Path() const;
    void ShowInfoDialog();

    Ref<LeaderboardDialogView> _dialogView;
    Ref<LeaderboardRosterView> _roster;
    Ref<Node> _infoLabel;
    Ref<Node> _noLeaderboardElements;
    Ref<Node> _loadPane;
    bool _isAllTime = false;
    bool _isLocal = false;
    int _shownScore = 0;
    // What is shown is out of date.
    bool _isToggleChanged = true;
    // Cancelled when another list is chosen before the first has come.
    CancelSource _loading;

    Service<LeaderboardDocuments> _documents;
    Service<LeaderboardPlayerSettings> _settings;
    Service<FirestoreProvider> _firestoreProvider;
    Service<AccountPlayerSettings> _account;
    Service<PlayerProgressSettings> _progress;
    Service<DialogsManager> _dialogsManager;
    Service<SoundManager> _soundManager;
    Service<InputController> _input;
    Service<UnLockerController> _unLockerController;
    Service<const MyDtTime> _time;
    Service<Device> _device;
    Service<AppAnalytics> _analytics;
};
