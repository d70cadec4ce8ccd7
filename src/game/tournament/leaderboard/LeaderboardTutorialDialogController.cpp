#include "game/tournament/leaderboard/LeaderboardTutorialDialogController.h"

#include "game/analytics/AppAnalytics.h"
#include "game/tournament/leaderboard/LeaderboardPlayerSettings.h"
#include "game/tournament/page/TournamentDialogs.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/widgets/controls/Buttons.h"
#include "kit/widgets/Shapes.h"

LeaderboardTutorialDialogController& LeaderboardTutorialDialogController::Build(Node& parent)
{
    auto& dialog =
        AddDialog<LeaderboardTutorialDialogController>(parent, {.Title = "Leaderboard.Title", .Height = 904});
    Node& panel = dialog.Panel();
    AddImage(
        AddRankingStep(panel, 0, "Leaderboard.Tutorial.Dialog.Description1"), Place::Center({168, 168}),
        "icons/trophy");
    AddImage(
        AddRankingStep(panel, 1, "Leaderboard.Tutorial.Dialog.Description2"), Place::Center({168, 168}), "icons/crown");
    Button& ok = AddButton(panel, Place::Bottom({560, 144}, 64), Coral, "Common.Ok");
    ok.GetNode().SetName("OkButton");
    dialog.AddCloseButton(ok);
    return dialog;
}

void LeaderboardTutorialDialogController::OnSetup()
{
    _analytics->TrackLeaderboardTutorialDialogOpenEvent();
    _settings->IsLeaderboardTutorialShown = true;
}
