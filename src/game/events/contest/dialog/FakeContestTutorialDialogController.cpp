#include "game/events/contest/dialog/FakeContestTutorialDialogController.h"

#include "game/analytics/AppAnalytics.h"
#include "game/events/contest/FakeContestEventController.h"
#include "game/events/contest/FakeContestPlayerSettings.h"
#include "game/events/EventInvitationView.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/sound/AudioName.h"

FakeContestTutorialDialogController& FakeContestTutorialDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<FakeContestTutorialDialogController>(
        parent, {.Title = "Event.Regatta.Title", .Height = EventInvitationView::Height});
    auto& view = EventInvitationView::AddTo(
        dialog.Panel(), "events/regatta-start", "Event.Regatta.Start",
        {"icons/pebble", "icons/contest", "items/chest-coral"});
    view.SetSkipVisible(false);
    dialog.AddCloseButton(view.StartButton());
    dialog.SetSounds(AudioName::DialogRegattaTutorialOpen, AudioName::DialogOut);
    return dialog;
}

void FakeContestTutorialDialogController::ShowDialog(Callback<> onShowComplete)
{
    StayWhile(_contest->WhileRunning());
    BaseDialogController::ShowDialog(std::move(onShowComplete));
    _analytics->TrackEventRegataStartScreenOpen();
    _settings->IsFakeContestTutorialShown = true;
}
