#include "game/teams/form/TeamEditDialogController.h"

#include "engine/frame/Wait.h"
#include "game/analytics/AppAnalytics.h"
#include "game/teams/FirestoreTeamsController.h"
#include "game/teams/form/TeamEditComponent.h"
#include "game/teams/TeamNotices.h"
#include "kit/dialogs/AddDialog.h"

TeamEditDialogController& TeamEditDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<TeamEditDialogController>(
        parent, {.Title = "Teams.Edit.Title", .Height = 1232, .ClosesOnBackgroundClick = false});
    dialog._form = TeamEditComponent::Build(dialog.Panel(), 208);
    AddButton(dialog.Panel(), Place::Bottom({560, 136}, 64), Coral, "Teams.Edit.Submit", {.Name = "SubmitButton"})
        .OnClick.Add(&dialog, &TeamEditDialogController::OnSubmitButton);
    return dialog;
}

void TeamEditDialogController::OnSetup()
{
    Super::OnSetup();
    _analytics->TrackTeamsEditDialogOpen();
    StayWhile([&teams = *_teams] { return teams.IsLeader(); });
    _form->Setup(_teams->Name(), _teams->HasTeam() ? *_teams->Team().TeamInfo : TeamInfo(), true);
}

void TeamEditDialogController::OnReset()
{
    Super::OnReset();
    _form->OnReset();
}

Task<> TeamEditDialogController::OnSubmitButton()
{
    if (std::exchange(_isSubmitting, true))
        co_return;
    _analytics->TrackTeamsEditCurrentTeam();
    const PoolRef<TeamEditDialogController> thisDialog(*this);
    // If this tap has ended an edit, its result arrives only at the end of the frame.
    co_await Wait::EndOfFrame();
    const bool isStored = co_await _teams->EditTeam(_form->Info);
    _isSubmitting = false;
    if (!isStored && _teams->LastFailure() == TeamFailure::NoConnection)
        _notices->ShowFailure(TeamFailure::NoConnection);
    else if (thisDialog && IsOpened())
        CloseDialog();
}
