#pragma once

#include "engine/nodes/Component.h"
#include "game/levels/unlocking/ILockableElement.h"
#include "game/screens/navigation/NavBarFrameRouterController.h"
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
    void Construct(TournamentController& controller, TournamentPlayerSettings& saved, AppAnalytics& analytics);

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

    TournamentController* _controller = nullptr;
    AppAnalytics* _analytics = nullptr;
    // Only while it is locked.
    std::optional<int> _unLockLevelId;

private:
    TournamentPlayerSettings* _saved = nullptr;
    int _lastSeenPlace = 0;
    int _lastShownPlace = 0;
};

// On the cove: it leads to the tab.
class TournamentMainMenuRatingController : public TournamentRatingController, public INavBarActivateListener
{
public:
    using Super = TournamentRatingController;

    void Construct(NavBarController& navBar) { _navBarController = &navBar; }

    void OnNavBarActivate() override { UpdateState(); }

private:
    void OnButtonClick() override;
    void Show(TournamentStateType state) override;

    NavBarController* _navBarController = nullptr;
};

// On a final screen: it opens the tournament in a dialog, or tells why not.
class TournamentFinalScreenRatingController : public TournamentRatingController
{
public:
    using Super = TournamentRatingController;

    void Construct(DialogsManager& dialogs, const LocalizationUtils& texts)
    {
        _dialogsManager = &dialogs;
        _texts = &texts;
    }

private:
    void OnButtonClick() override;
    void OpenOrExplain();
    void ShowToast(const std::string& text);

    DialogsManager* _dialogsManager = nullptr;
    const LocalizationUtils* _texts = nullptr;
};
