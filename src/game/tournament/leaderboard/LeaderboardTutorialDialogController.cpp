#include "game/tournament/leaderboard/LeaderboardTutorialDialogController.h"

#include "game/analytics/AppAnalytics.h"
#include "game/tournament/leaderboard/LeaderboardPlayerSettings.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/dialogs/Explanation.h"
#include "kit/widgets/Shapes.h"

LeaderboardTutorialDialogController& LeaderboardTutorialDialogController::Build(Node& parent)
{
    auto& dialog =
        AddDialog<LeaderboardTutorialDialogController>(parent, {.Title = "Leaderboard.Title", .Height = 904});
    Node& panel = dialog.Panel();
    AddImage(
        AddExplanationStep(panel, 0, "Leaderboard.Tutorial.Dialog.Description1"), Place::Center({168, 168}),
        "icons/trophy");
    AddImage(
        AddExplanationStep(panel, 1, "Leaderboard.Tutorial.Dialog.Description2"), Place::Center({168, 168}),
        "icons/crown");
    AddOkButton(dialog);
    return dialog;
}

void LeaderboardTutorialDialogController::OnSetup()
{
    _analytics->TrackLeaderboardTutorialDialogOpenEvent();
    _settings->IsLeaderboardTutorialShown = true;
}
