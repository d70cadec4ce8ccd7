#pragma once

#include "base/events/Event.h"
#include "base/tasks/Task.h"

class DialogsManager;
class ForeignScreens;
class GameRouterController;
class GlobalEventManager;
class InputController;
class UnLockerController;

// After a restore, and in another language, the player sees what he would see if he came to the cove now. So services
// listen to these events, and a view only shows what is true when its screen is set up.
class ScreenRenewal : public Object
{
public:
    ScreenRenewal(
        GlobalEventManager& events, GameRouterController& router, DialogsManager& dialogs,
        UnLockerController& unLockers, const InputController& input, const ForeignScreens& foreignScreens);

    // The game screen shows a level of the progress of before. Whoever has put it there leads back to the cove.
    Event<> OnGameScreenOutdated;

    // The cove will be set up once more, so nobody needs a greeting before.
    bool IsDue() const { return _isDue; }
    // Whether the player has not come by himself this time: then tips wait for his next visit.
    bool TakeRenewed() { return std::exchange(_isRenewed, false); }

private:
    Task<> Renew(bool closesDialogs);
    // Nothing moves or covers the game, and no dialog is in the middle of a purchase or a reward.
    bool IsPlayerFree() const;
    void CloseDialogs();

    GameRouterController& _router;
    DialogsManager& _dialogs;
    UnLockerController& _unLockers;
    const InputController& _input;
    const ForeignScreens& _foreignScreens;
    bool _isDue = false;
    bool _isRenewed = false;
    bool _closesDialogs = false;
};
