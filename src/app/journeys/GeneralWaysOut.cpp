#include "app/journeys/GeneralWaysOut.h"

#include "engine/journeys/JourneyPlayer.h"
#include "game/screens/BlackScreen.h"
#include "kit/dialogs/DialogsManager.h"

namespace
{
bool LeaveDialog(JourneyPlayer& player, DialogsManager& dialogs)
{
    const BaseDialogController* dialog = dialogs.LastDialog();
    if (!dialog)
    {
        const auto isLoading = [](const auto& open) { return open && !open->template Find<NotificationDialog>(); };
        return std::ranges::any_of(dialogs.ActiveDialogs(), isLoading);
    }
    if (player.Game().ForeignStage())
        return true;
    for (const Ref<Button>& button : dialog->CloseButtons())
        if (button && player.WhyUntouchable(button->GetNode()).empty())
        {
            player.Tap(button->GetNode());
            break;
        }
    return true;
}

bool LeaveTip(JourneyPlayer& player, BlackScreen& blackScreen, DialogsManager& dialogs)
{
    if (!blackScreen.IsShown())
        return false;
    // No tip points at the very corner.
    const Rect screen = blackScreen.GetNode().GetScene().Root().Area();
    if (!dialogs.IsExistDialogs() && !player.Game().ForeignStage())
        player.Drag({{screen.X + 1, screen.Top() - 1}});
    return true;
}
}

void AddGeneralWaysOut(JourneyWords& words)
{
    words.AddWayOut([](JourneyPlayer& player) { return !player.Services().TryGet<DialogsManager>(); });
    words.AddWayOut([](JourneyPlayer& player, DialogsManager& dialogs) { return LeaveDialog(player, dialogs); });
    words.AddWayOut([](JourneyPlayer& player, BlackScreen& blackScreen, DialogsManager& dialogs)
                    { return LeaveTip(player, blackScreen, dialogs); });
}
