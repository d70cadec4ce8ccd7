#pragma once

#include "base/tasks/Task.h"
#include "cloud/teams/TeamRecords.h"
#include "engine/nodes/Component.h"
#include "game/levels/unlocking/ILockableElement.h"
#include "kit/config/gates/SoftLaunchMechanicType.h"

class AccountPlayerSettings;
class AppAnalytics;
class DialogsManager;
class FirestoreProvider;
class FirestoreTeamsController;
class GameElementTutorial;
class InternetConnectionInfoService;
class MenuColumns;
class PlayerSettings;
class SoftLaunchController;
class TeamCrestImageComponent;
class TeamNotices;
class TeamsPlayerSettings;
struct TeamDocument;

// The look of the button: a general picture or the crest of the player's team, and a lock.
class TeamsMainScreenButtonView : public Component
{
public:
    static TeamsMainScreenButtonView& AddTo(Node& button);

    void UpdateView(bool isEnabled) { _lockImage->SetActive(!isEnabled); }
    void UpdateCrest(const TeamCrestInfo& crest);
    void ResetCrest();

private:
    Ref<Node> _buttonImage;
    Ref<TeamCrestImageComponent> _crestImageComponent;
    Ref<Node> _lockImage;
};

// The button on the main menu that opens the teams. Its badge shows that there is help to give or to collect.
class TeamsMainScreenButtonController : public Component, public ILockableElement
{
public:
    static TeamsMainScreenButtonController& AddTo(MenuColumns& menu);
    void Construct(SoftLaunchController& softLaunch);

    bool ShowTutorial(const Callback<bool>& onTutorialConfirm) override;
    void ResetTutorial() override;
    void ShowLocked(int unLockLevelId) override;
    void Unlock() override;
    void LockBack(int) override;
    bool IsTutorialShowing() const { return bool(_onTutorialConfirm); }

    void OnEnable() override;
    void OnUpdate(float seconds) override;

private:
    void OnMechanicStatusChanged(SoftLaunchMechanicType type, bool isOn);
    void OnDocumentChanged(const TeamDocument* team);
    bool HasSomethingToDo(const TeamDocument& team) const;
    void UpdateLock();
    Task<> OnButtonClick();
    void ConfirmTutorial();
    void ShowNoConnection();

    static constexpr float Interval = 1;

    Service<FirestoreProvider> _account;
    Service<FirestoreTeamsController> _teams;
    Service<DialogsManager> _dialogs;
    Service<InternetConnectionInfoService> _connection;
    Service<PlayerSettings> _player;
    Service<AccountPlayerSettings> _accountSettings;
    Service<TeamsPlayerSettings> _settings;
    Service<TeamNotices> _notices;
    Service<AppAnalytics> _analytics;
    Ref<TeamsMainScreenButtonView> _view;
    Ref<Node> _warningImage;
    Ref<GameElementTutorial> _tutorial;
    Callback<bool> _onTutorialConfirm;
    bool _isUnlocked = false;
    // Set while the button is shown with a lock.
    std::optional<int> _unLockLevelId;
    bool _isReadingTeam = false;
    float _time = 0;
};
