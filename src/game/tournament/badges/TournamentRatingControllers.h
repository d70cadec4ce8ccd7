#pragma once

#include "engine/nodes/Component.h"
#include "game/levels/unlocking/ILockableElement.h"
#include "game/screens/navigation/NavBarFrameRouterController.h"
#include "game/tournament/TournamentPlayerSettings.h"
#include "game/tournament/week/TournamentUtils.h"

class AppAnalytics;
class DialogsManager;
class LocalizationUtils;
class NavBarController;
class TournamentController;
class TournamentPlayerSettings;
class TournamentRatingView;

// Keeps the badge on its node up to date. Its arrow compares the place with the one that any screen has shown last.
class TournamentRatingController : public Component, public ILockableElement
{
public:
    void Construct();

    void UpdateState();

    void OnCreate() override;
    void OnEnable() override;
    void OnDisable() override;
    void Unlock() override;
    void ShowLocked(int unLockLevelId) override;
    void LockBack(int unLockLevelId) override { ShowLocked(unLockLevelId); }

protected:
    virtual void OnButtonClick() = 0;
    virtual void Show(TournamentStateType state);
    TournamentRatingView& View() const;

    Service<TournamentController> _controller;
    Service<AppAnalytics> _analytics;
    // Only while it is locked.
    std::optional<int> _unLockLevelId;

private:
    Service<TournamentPlayerSettings> _saved;
    SeenPlace _lastSeen;
    SeenPlace _lastShown;
};

// The badge in the cove. It leads to the tournament's tab.
class TournamentMainMenuRatingController : public TournamentRatingController, public INavBarActivateListener
{
public:
    using Super = TournamentRatingController;

    void OnNavBarActivate() override { UpdateState(); }

private:
    void OnButtonClick() override;
    void Show(TournamentStateType state) override;

    Service<NavBarController> _navBarController;
};

// The badge on a final screen. It opens the tournament in a dialog, or says why it cannot.
class TournamentFinalScreenRatingController : public TournamentRatingController
{
public:
    using Super = TournamentRatingController;

private:
    void OnButtonClick() override;
    void OpenOrExplain();
    void ShowToast(const std::string& text);

    Service<DialogsManager> _dialogsManager;
    Service<const LocalizationUtils> _texts;
};
