#include "game/events/marathon/MarathonStartDialogController.h"

#include "engine/controls/Button.h"
#include "game/analytics/AppAnalytics.h"
#include "game/events/EventInvitationView.h"
#include "game/events/marathon/MarathonEventController.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/sound/AudioName.h"

MarathonStartDialogController& MarathonStartDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<MarathonStartDialogController>(
        parent,
        {.Title = "Event.Marathon.Title", .Height = EventInvitationView::Height, .ClosesOnBackgroundClick = false});
    dialog.SetSounds(AudioName::MarathonStartDialogOpen, AudioName::DialogOut);
    dialog._view = EventInvitationView::AddTo(
        dialog.Panel(), "events/marathon-start", "Event.Marathon.Start",
        {"icons/pebble", "icons/marathon", "items/chest-teal"});
    dialog._view->StartButton().OnClick.Add(&dialog, &MarathonStartDialogController::OnStartButtonClick);
    dialog._view->SkipButton().OnClick.Add(&dialog, &MarathonStartDialogController::OnSkipButtonClick);
    return dialog;
}

void MarathonStartDialogController::ShowDialog(Callback<> onComplete)
{
    _skipsOnClose = true;
    _onAccepted = {};
    _view->SetSkipVisible(_config->GetConfigData().HasSkipButton);
    StayWhile(_marathon->WhileRunning());
    BaseDialogController::ShowDialog(std::move(onComplete));
    _settings->IsStartDialogShown = true;
}

void MarathonStartDialogController::CloseDialogByManager(Callback<> onComplete)
{
    if (_skipsOnClose && IsStillRelevant())
    {
        _analytics->TrackEventKnowledgeStartScreenClick("skip");
        _settings->IsSuspended = true;
    }
    BaseDialogController::CloseDialogByManager(std::move(onComplete));
}

void MarathonStartDialogController::OnStartButtonClick()
{
    _analytics->TrackEventKnowledgeStartScreenClick("start");
    _marathon->Accept();
    _skipsOnClose = false;
    OnClosed.Add(std::exchange(_onAccepted, {}));
    CloseDialog();
}
