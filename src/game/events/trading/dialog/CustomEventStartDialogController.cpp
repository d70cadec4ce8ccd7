#include "game/events/trading/dialog/CustomEventStartDialogController.h"

#include "game/analytics/AppAnalytics.h"
#include "game/events/EventInvitationView.h"
#include "game/events/trading/CustomEventEventController.h"
#include "game/events/trading/CustomEventViewProviders.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/sound/ControlSound.h"
#include "kit/widgets/controls/Buttons.h"

CustomEventStartDialogController& CustomEventStartDialogController::Build(Node& parent)
{
    using Self = CustomEventStartDialogController;
    auto& dialog = AddDialog<Self>(
        parent,
        {.Title = "Event.Market.Title", .Height = EventInvitationView::Height, .ClosesOnBackgroundClick = false});
    dialog._title = dialog.Panel().FindInSubtree<Label>();
    auto& view = EventInvitationView::AddTo(
        dialog.Panel(), "events/summer/start", "", {"icons/gift", "icons/basket", "items/chest-coral"});
    dialog._view = view;

    dialog._chestCircleImage = AddImage(*view.Step(2).GetNode().Parent(), Place::Center({144, 144}), "events/disc");
    dialog._chestCircleImage->GetNode().SetIndex(0);
    view.StartButton().Find<ButtonAudioController>()->SetSound(AudioName::CustomEventStartButton);
    view.StartButton().OnClick.Add(&dialog, &Self::StartEvent);
    view.SkipButton().OnClick.Add(&dialog, &Self::SkipEvent);
    dialog.SetSounds(AudioName::DialogCustomEventStart, AudioName::DialogOut);
    return dialog;
}

void CustomEventStartDialogController::Construct()
{
    _viewProvider->Initialized.Add(this, &CustomEventStartDialogController::UpdateView);
}

void CustomEventStartDialogController::ShowDialog(Callback<> onShowComplete)
{
    UpdateView();
    StayWhile(_trading->WhileRunning());
    _analytics->TrackCustomEventStartScreenOpen();
    BaseDialogController::ShowDialog(std::move(onShowComplete));
}

void CustomEventStartDialogController::CloseDialogByManager(Callback<> onCloseComplete)
{
    if (IsStillRelevant() && _trading->HasEvent() && !_trading->IsAccepted())
        _trading->Decline();
    BaseDialogController::CloseDialogByManager(std::move(onCloseComplete));
}

void CustomEventStartDialogController::UpdateView()
{
    SetText(*_title, _viewProvider->GetEventName());
    SetText(_view->Text(), _viewProvider->GetEventStartDescription());
    _view->Scene().SetPicture(_viewProvider->GetPreviewArt());
    _view->Step(0).SetPicture(_viewProvider->GetTierSprite(CustomEventTier::Tier1));
    _view->SetSkipVisible(_trading->Config().HasSkipButton);
    _chestCircleImage->SetColor(_viewProvider->GetStartChestCircleColor());
}

void CustomEventStartDialogController::StartEvent()
{
    _trading->Join();
    _analytics->TrackCustomEventStartScreenClick(StartEventButtonSource);
    CloseDialog();
}

void CustomEventStartDialogController::SkipEvent()
{
    _analytics->TrackCustomEventStartScreenClick(SkipEventButtonSource);
    CloseDialog();
}
