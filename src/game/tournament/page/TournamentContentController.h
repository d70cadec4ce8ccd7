#pragma once

#include "base/tasks/Task.h"
#include "engine/nodes/Component.h"
#include "game/screens/navigation/NavBarFrameRouterController.h"
#include "game/tournament/week/TournamentUtils.h"

class Button;
class DialogsManager;
class PlayerSettings;
class TournamentController;
class TournamentLeagueInfoController;
class TournamentPlayerSettings;
class TournamentRewardController;
class TournamentRosterController;

// The page of the tournament, in its tab or in a dialog. The first visit explains it and then joins the week.
class TournamentContentController : public Component,
                                    public INavBarSetupListener,
                                    public INavBarActivateListener,
                                    public INavBarHideListener,
                                    public INavBarResetListener
{
public:
    static TournamentContentController& Build(Node& parent, bool isDialog);
    void Construct();

    Button& BackButton() const { return *_backButton; }
    TournamentRewardController& Reward() const { return *_rewardController; }
    // Shows or loads the room, unless the tournament has yet to be explained.
    void Refresh();

    void OnNavBarSetup() override;
    void OnNavBarActivate() override { Activate(); }
    void OnNavBarHide() override { _isActive = false; }
    void OnNavBarReset() override;

private:
    Task<> Activate();
    Task<> LoadRoomData();
    void UpdateFrame();
    void Clear();
    void OnStateChanged(TournamentStateType state);
    void OnRoomChanged();
    void OnInfoButtonClick();

    Ref<Button> _backButton;
    Ref<TournamentLeagueInfoController> _infoController;
    Ref<TournamentRosterController> _rosterController;
    Ref<TournamentRewardController> _rewardController;
    Ref<Node> _loadingPane;
    float _bottom = 0;
    bool _isSetuped = false;
    bool _isActive = false;

    Service<TournamentController> _tournamentController;
    Service<TournamentPlayerSettings> _saved;
    Service<PlayerSettings> _player;
    Service<DialogsManager> _dialogsManager;
};
