#pragma once

#include "base/events/Event.h"
#include "base/tasks/Task.h"

class DialogsManager;
class ForeignScreens;
class GameRouterController;
class GlobalEventManager;
class InputController;
class UnLockerController;

// Sets up the screen again after a restore or a change of language. So only services have to listen to these events; a
// view just shows the current values when its screen is set up.
class ScreenRefresher : public Object
{
public:
    ScreenRefresher(
        GlobalEventManager& events, GameRouterController& router, DialogsManager& dialogs,
        UnLockerController& unLockers, const InputController& input, const ForeignScreens& foreignScreens);

    // Raised while the game screen shows a level of the old progress. The listener leads the player back to the cove.
    Event<> OnGameScreenOutdated;

    // True while the cove is about to be set up again. Dialogs that open by themselves wait for that.
    bool IsPending() const { return _isPending; }
    // True once after a refresh: the player has not come to the cove themselves, so tips wait for the next visit.
    bool ConsumeRefreshFlag() { return std::exchange(_wasRefreshed, false); }

private:
    Task<> Refresh(bool closesDialogs);
    // Nothing moves or covers the game, and no dialog is in the middle of a purchase or a reward.
    bool CanRefresh() const;
    void CloseDialogs();

    GameRouterController& _router;
    DialogsManager& _dialogs;
    UnLockerController& _unLockers;
    const InputController& _input;
    const ForeignScreens& _foreignScreens;
    bool _isPending = false;
    bool _wasRefreshed = false;
    bool _closesDialogs = false;
};
