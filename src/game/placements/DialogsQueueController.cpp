#include "game/placements/DialogsQueueController.h"

#include "game/screens/router/GameRouterController.h"
#include "kit/dialogs/DialogsManager.h"

RouterElementType DialogsQueueController::ScreenOf(DialogsPlacement placement)
{
    switch (placement)
    {
    case DialogsPlacement::MainMenu:
        return RouterElementType::MainMenu;
    case DialogsPlacement::ShopClosed:
        return RouterElementType::Current;
    default:
        return RouterElementType::GameLevel;
    }
}

void DialogsQueueController::AddDialogAction(DialogsPlacement placement, Callback<> action)
{
    _actions[placement].push_back(std::move(action));
}

void DialogsQueueController::AddActionWithHighPriority(DialogsPlacement placement, Callback<> action)
{
    _actions[placement].push_front(std::move(action));
    ShowNextWhenFree(placement);
}

Task<> DialogsQueueController::ShowNextWhenFree(DialogsPlacement placement)
{
    co_await _dialogs.UntilScreenIsFree();
    ShowNextDialog(placement);
}

void DialogsQueueController::ShowNextDialog(DialogsPlacement placement)
{
    if (!_router.IsRouterElementActive(ScreenOf(placement)) || _dialogs.IsExistDialogs())
        return;
    auto& actions = _actions[placement];
    if (actions.empty())
    {
        // The listeners are removed before they are called, because one of them may subscribe again for the next time.
        for (const auto& listener : OnDialogsShown.TakeAll())
            Guarded("OnDialogsShown", [&] { listener(placement); });
        return;
    }
    const Callback<> action = std::move(actions.front());
    actions.pop_front();
    Guarded("dialog queue", [&] { action(); });
}
