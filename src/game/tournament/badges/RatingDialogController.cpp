#include "game/tournament/badges/RatingDialogController.h"

#include "game/analytics/AppAnalytics.h"
#include "game/levels/unlocking/GameElements.h"
#include "game/screens/navigation/NavBarController.h"
#include "kit/config/gates/SoftLaunchController.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/panels/Emblem.h"
#include "kit/widgets/Shapes.h"

RatingDialogController& RatingDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<RatingDialogController>(parent, {.Title = "Dialog.Rating.Title", .Height = 900});
    Node& panel = dialog.Panel();
    AddEmblem(panel, 208, 240, "icons/trophy");
    AddParagraph(panel, Place::Top({792, 192}, 472), "Dialog.Rating.Description");
    dialog._okButton = AddButton(
        panel, Place::Bottom({560, 144}, 64), Coral, "Common.Ok", {.Name = "OkButton", .Text = Style::Button});
    dialog.AddCloseButton(*dialog._okButton);
    dialog._leaderboardButton = AddButton(
        panel, Place::BottomLeft({480, 144}, 64, 64), Ocean, "Leaderboard.Title",
        {.Name = "LeaderboardButton", .Text = Style::Button});
    dialog._leaderboardButton->OnClick.Add(&dialog, &RatingDialogController::OpenLeaderboardDialog);
    return dialog;
}

void RatingDialogController::Construct()
{
    _softLaunchController->MechanicStatusChangedEvent.Add(this, &RatingDialogController::ShowButtons);
}

void RatingDialogController::IsLeaderboardButtonEnabled(bool isEnabled)
{
    _canOpenLeaderboard = isEnabled;
    ShowButtons();
}

void RatingDialogController::ShowButtons()
{
    const bool isLeaderboardAvailable = _canOpenLeaderboard &&
                                        _softLaunchController->IsUnlocked(SoftLaunchMechanicType::Leaderboard) &&
                                        _elements->IsOpen(UnLockElementType::Leaderboard);
    _leaderboardButton->GetNode().SetActive(isLeaderboardAvailable);
    _okButton->GetNode().SetPlace(
        isLeaderboardAvailable ? Place::BottomRight({296, 144}, 64, 64) : Place::Bottom({560, 144}, 64));
}

void RatingDialogController::ShowDialog(Callback<> onComplete)
{
    Super::ShowDialog(std::move(onComplete));
    _analytics->TrackRatingTutorialOpen();
}

void RatingDialogController::OpenLeaderboardDialog()
{
    _navBarController->ToFrame(NavBarMenuElementType::Leaderboard);
    CloseDialog();
}
