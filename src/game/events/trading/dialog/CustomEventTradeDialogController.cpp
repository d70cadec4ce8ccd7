#include "game/events/trading/dialog/CustomEventTradeDialogController.h"

#include "game/analytics/AppAnalytics.h"
#include "game/events/buttons/EventMechanicTimerController.h"
#include "game/events/machine/EventMachineController.h"
#include "game/events/trading/CustomEventEventController.h"
#include "game/events/trading/CustomEventTradesRepository.h"
#include "game/events/trading/CustomEventViewProviders.h"
#include "game/events/trading/dialog/CustomEventTradeDialogTutorial.h"
#include "game/events/trading/dialog/CustomEventTradeOfferPanelController.h"
#include "kit/dialogs/AddDialog.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/sound/SoundManager.h"
#include "kit/time/timers/TimerView.h"
#include "kit/widgets/panels/Cards.h"
#include "kit/widgets/panels/Chips.h"

CustomEventTradeDialogController& CustomEventTradeDialogController::Build(Node& parent)
{
    auto& dialog = AddDialog<CustomEventTradeDialogController>(
        parent, {.Title = "Event.Market.Title", .Height = 1560, .ClosesOnBackgroundClick = false});
    Node& panel = dialog.Panel();
    dialog._headerText = panel.FindInSubtree<Label>();
    dialog._art = AddImage(panel, Place::Box(40, 192, 856, 240), "events/summer/stall");
    Chip& time = AddChip(
        panel.AddNode("Time", Place::Box(40, 432, 856, 0)), Place::Center({}), ChipKind::White, "", "icons/clock");
    EventMechanicTimerController::AddTo(time.Text(), EventMechanicType::CustomEvent);
    dialog._expiredTextsObject = AddCard(panel, Place::Top({680, 112}, 252)).GetNode();
    dialog._expiredTextsObject->SetName("Closed");
    dialog._expiredText = AddLabel(*dialog._expiredTextsObject, Place::Fill(32, 12, 32, 20), Style::RowLabel);

    dialog._inventoryPanel = panel.AddNode("Inventory", Place::Box(40, 480, 856, 88));
    for (float x = 0; Counter & counter : dialog._counters)
    {
        Node& node = AddImage(*dialog._inventoryPanel, Place::Box(x, 0, 196, 88), "panels/counter").GetNode();
        counter.Icon = AddImage(node, Place::Box(10, 0, 80, 80), "icons/gift");
        counter.Count = AddLabel(node, Place::Box(92, 12, 88, 60), Style::Counter);
        counter.Count->GetNode().SetName("Count");
        x += 220;
    }

    dialog._offerPanel = CustomEventTradeOfferPanelController::Build(panel, 592);
    dialog._tutorial = CustomEventTradeDialogTutorial::Build(panel);
    return dialog;
}

void CustomEventTradeDialogController::Construct(EventMachineController& machine)
{
    using Self = CustomEventTradeDialogController;
    machine.EventChanged.Add(this, &Self::OnEventChanged);
    const auto redraw = [](Self& self) { self.IsOpened() ? self.UpdateView() : void(); };
    _trading->Inventory().ItemsChanged.Add(this, redraw);
    _trading->TradesRepository().TradesUpdated.Add(this, redraw);
    _viewProvider->Initialized.Add(this, redraw);
}

bool CustomEventTradeDialogController::IsCancelable() const
{
    return !_offerPanel->IsTrading();
}

void CustomEventTradeDialogController::OnReset()
{
    BaseDialogController::OnReset();
    _tutorial->TryCloseTutorial().Complete();
    _offerPanel->Clear();
}

void CustomEventTradeDialogController::ShowDialog(Callback<> onShowComplete)
{
    Open();
    StayWhile(_trading->WhileEventExists());
    BaseDialogController::ShowDialog(std::move(onShowComplete));
}

void CustomEventTradeDialogController::OnDialogAnimationComplete()
{
    if (!_trading->IsExpired())
        _tutorial->TryShowTutorial(*_inventoryPanel, _offerPanel->LastCard());
}

std::optional<AudioName> CustomEventTradeDialogController::GetShowDialogAudioName() const
{
    return _isExpired ? AudioName::DialogCustomEventTradeCompleted : AudioName::DialogCustomEventTradeDefault;
}

// If the event expires while the dialog is open on the main menu, the player sees the market close.
void CustomEventTradeDialogController::OnEventChanged()
{
    if (!IsOpened() || !IsStillRelevant() || _isExpired || !_trading->CanExpire())
        return;
    _tutorial->TryCloseTutorial();
    _offerPanel->Clear();
    Open();
    Sounds().PlaySound(*GetShowDialogAudioName());
}

void CustomEventTradeDialogController::Open()
{
    _trading->OnExpire();
    _isExpired = !_trading->IsActive();
    _offerPanel->UpdateControllers();
    if (_isExpired)
        _trading->OnFinalDialogShown();
    _isExpired ? _analytics->TrackCustomEventFinalScreenOpen() : _analytics->TrackCustomEventScreenOpen();
    UpdateView();
}

void CustomEventTradeDialogController::UpdateView()
{
    SetText(*_headerText, _viewProvider->GetEventName());
    _art->SetPicture(_viewProvider->GetDialogArt());
    _art->GetNode().SetOpacity(_isExpired ? 0.55f : 1);
    _expiredTextsObject->SetActive(_isExpired);
    SetText(
        *_expiredText, _trading->HasReward() ? "CustomEvent.Dialog.Trade.LastCall" : "CustomEvent.Dialog.Trade.Closed");
    for (const CustomEventTier tier : CustomEventTiers)
    {
        _counters[size_t(tier)].Icon->SetPicture(_viewProvider->GetTierSprite(tier));
        _counters[size_t(tier)].Count->SetText(std::to_string(_trading->Inventory().GetTierItemsCount(tier)));
    }
}
