#pragma once

#include "base/container/TypeId.h"
#include "base/enums/Enum.h"
#include "base/events/Event.h"
#include "base/tasks/Task.h"
#include "game/screens/RouterElementType.h"

#include <deque>
#include <map>

class DialogsManager;
class GameRouterController;

// Each placement has its own queue of dialogs.
ENUM(DialogsPlacement, MainMenu, MainGame, DailyGame, MainGameBeforeTutorial, ShopClosed)

// Lets dialogs that want to open by themselves come one after another: the next one opens when its screen is shown and
// nothing is in front of it.
//
//     queue.AddDialog(DialogsPlacement::MainGame, this, &Contest::ShowResults);   // may show nothing
//     queue.ShowNextDialog(DialogsPlacement::MainGame);
class DialogsQueueController : public Object
{
public:
    DialogsQueueController(DialogsManager& dialogs, GameRouterController& router) : _dialogs(dialogs), _router(router)
    {
    }

    // The queue continues when the screen is free again, or at once if nothing was shown.
    template <class Owner>
    void AddDialog(DialogsPlacement placement, Owner* owner, void (Owner::*open)())
    {
        AddDialogAction(placement, MakeAction(placement, owner, open));
    }
    // Opens the dialog before all others, as soon as the screen is free.
    template <class Owner>
    void AddDialogWithHighPriority(DialogsPlacement placement, Owner* owner, void (Owner::*open)())
    {
        AddActionWithHighPriority(placement, MakeAction(placement, owner, open));
    }

    // The action must call ShowNextDialog when it has finished; otherwise the queue stops.
    void AddDialogAction(DialogsPlacement placement, Callback<> action);
    void AddActionWithHighPriority(DialogsPlacement placement, Callback<> action);

    void ClearActions(DialogsPlacement placement) { _actions[placement].clear(); }
    bool HasAvailableDialogs(DialogsPlacement placement) { return !_actions[placement].empty(); }
    void ShowNextDialog(DialogsPlacement placement);

    // Raised when a queue has nothing more to show. Each listener is called only once.
    Event<DialogsPlacement> OnDialogsShown;

private:
    template <class Owner>
    Callback<> MakeAction(DialogsPlacement placement, Owner* owner, void (Owner::*open)())
    {
        return {
            this, [placement, owner = Ref<Owner>(owner), open](DialogsQueueController& self)
            {
                Guarded(TypeName<Owner>(), [&] { ((*owner).*open)(); });
                self.ShowNextWhenFree(placement);
            }};
    }
    Task<> ShowNextWhenFree(DialogsPlacement placement);

    // The screen that must be shown for the queue to continue.
    static RouterElementType ScreenOf(DialogsPlacement placement);

    DialogsManager& _dialogs;
    GameRouterController& _router;
    std::map<DialogsPlacement, std::deque<Callback<>>> _actions;
};
