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
    ContinueAfter(_dialogs.LastDialog(), placement);
}

void DialogsQueueController::ContinueAfter(BaseDialogController* dialog, DialogsPlacement placement)
{
    if (dialog)
        dialog->OnClosed.Add(
            this,
            [placement](DialogsQueueController& self) { self.ContinueAfter(self._dialogs.LastDialog(), placement); });
    else
        ShowNextDialog(placement);
}

void DialogsQueueController::ShowNextDialog(DialogsPlacement placement)
{
    if (!_router.IsRouterElementActive(ScreenOf(placement)) || _dialogs.IsExistDialogs())
        return;
    auto& actions = _actions[placement];
    if (actions.empty())
    {
        // Taken first: a listener may wait for the next time.
        for (const auto& listener : OnDialogsShown.TakeAll())
            Guarded("OnDialogsShown", [&] { listener(placement); });
        return;
    }
    const Callback<> action = std::move(actions.front());
    actions.pop_front();
    Guarded("dialog queue", [&] { action(); });
}
