#include "app/journeys/GeneralWaysOut.h"

#include "engine/journeys/JourneyPlayer.h"
#include "game/screens/BlackScreen.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/effects/hand/TutorialCursorView.h"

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
    // Taps the very corner, where no tip points.
    const Rect screen = blackScreen.GetNode().GetScene().Root().Area();
    if (!dialogs.IsExistDialogs() && !player.Game().ForeignStage())
        player.Drag({{screen.X + 1, screen.Top() - 1}});
    return true;
}

// Counts the hands of tutorials, including those that are just fading in. A dialog or a reward hides them all.
int CountHands(JourneyPlayer& player, DialogsManager& dialogs)
{
    if (dialogs.IsExistDialogs() || !player.FindAll("RewardScreen").empty())
        return 0;
    return int(std::ranges::count_if(
        player.Game().FrontStage()->Nodes.Root().FindAllInSubtree<TutorialCursorView>(), [](TutorialCursorView* hand)
        { return hand->GetNode().IsActiveInTree() && JourneyPlayer::IsVisible(*hand->GetNode().Parent()); }));
}

// Adds "mostHands", which returns the largest number of hands that "dismiss" has seen at once since the last call. The
// first call starts the counting.
void AddMostHands(JourneyFunctions& functions)
{
    const auto most = std::make_shared<std::optional<int>>();
    functions.Add("mostHands", [most](JourneyPlayer&) { return std::exchange(*most, 0).value_or(0); });
    functions.AddWayOut(
        [most](JourneyPlayer& player, DialogsManager& dialogs)
        {
            if (*most)
                *most = std::max(**most, CountHands(player, dialogs));
            return false;
        });
}
}

void AddGeneralWaysOut(JourneyFunctions& functions)
{
    AddMostHands(functions);
    functions.AddWayOut([](JourneyPlayer& player) { return !player.Services().TryGet<DialogsManager>(); });
    functions.AddWayOut([](JourneyPlayer& player, DialogsManager& dialogs) { return LeaveDialog(player, dialogs); });
    functions.AddWayOut([](JourneyPlayer& player, BlackScreen& blackScreen, DialogsManager& dialogs)
                        { return LeaveTip(player, blackScreen, dialogs); });
}
