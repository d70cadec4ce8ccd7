#include "game/events/trading/CustomEventEventController.h"

#include "base/log/Dbg.h"
#include "game/events/machine/EventMechanicsPlayerSettings.h"
#include "game/events/trading/CurrentCustomEventSelector.h"
#include "game/screens/router/GameRouterController.h"
#include "kit/time/MyDtTime.h"

void CustomEventEventController::OnStart()
{
    // The previous event may have disappeared without OnFinish.
    ClearCustomEvent();
    Mechanics().SetFinalDialogShown(Type(), false);
    SetCustomEvent();
    _trades->GenerateInitialTrades();
    _settings->ElementSpawnCounter = 0;
    _settings->IsActive = true;
}

void CustomEventEventController::OnRestore()
{
    // Saved data that could not be read is generated again.
    if (_settings->CurrentCustomEvent() == CustomEventType::None)
    {
        Dbg::LogWarning("[CustomEvent] The saved season cannot be read.");
        SetCustomEvent();
    }
    while (!IsExpired() && _trades->TradeOffers().size() < CustomEventTradesRepository::InitialTradesCount)
        _trades->CreateNewTrade();

    TryInitializeTrades();
    _settings->IsActive = true;
}

void CustomEventEventController::OnExpire()
{
    if (CanExpire())
        Expire();
}

void CustomEventEventController::OnFinish()
{
    Expire();
    ClearCustomEvent();
    BaseScheduleEventController::OnFinish();
}

bool CustomEventEventController::IsAccepted() const
{
    return Mechanics().GetEventAccepted(Type());
}

void CustomEventEventController::Join()
{
    Mechanics().SetEventAccepted(Type(), true);
    _settings->IsSuspended = false;
}

bool CustomEventEventController::IsSuspended() const
{
    return _settings->IsSuspended && _settings->IsStartDialogShownToday(Time().Now());
}

void CustomEventEventController::Decline()
{
    _settings->IsSuspended = true;
    _settings->LastStartDialogShowTime = Time().Now();
}

bool CustomEventEventController::CanExpire() const
{
    return HasEvent() && IsExpired() && _router->CurrentRouterElement() == RouterElementType::MainMenu;
}

void CustomEventEventController::Expire()
{
    _settings->ClearLevelItemsState();
    _trades->DisableNotCompletedTrades();
    _settings->IsActive = false;
}

bool CustomEventEventController::AcceptTrade(SharedTradeOffer offer)
{
    const bool isOpen = std::ranges::count(_trades->TradeOffers(), offer) > 0;
    if (!isOpen || offer->Status() != CustomEventTradeOfferStatus::Completed)
        return false;

    offer->Accept();
    SpendItems(offer->RecipeParts);
    if (IsExpired())
        _trades->RemoveTrade(*offer);
    else
        _trades->SubstituteTradeWithNew(*offer);
    return true;
}

void CustomEventEventController::SpendItems(const TierCounts& items)
{
    _inventory->SpendItems(items);
    UpdateTrades();
}

void CustomEventEventController::UpdateTrades()
{
    _trades->UpdateTradesAvailability();
    if (CanExpire() || (IsExpired() && !IsActive()))
        _trades->DisableNotCompletedTrades();
}

void CustomEventEventController::TryInitializeTrades()
{
    if (!IsFinished())
        UpdateTrades();
}

// Trading is explained again in each new season.
void CustomEventEventController::SetCustomEvent()
{
    const CustomEventType season = _selector->SelectCurrentEvent();
    if (season != _settings->CurrentCustomEvent())
        _settings->IsTutorialInTradeDialogShown = false;
    _settings->SetCurrentCustomEvent(season);
}

void CustomEventEventController::ClearCustomEvent()
{
    _trades->ClearTrades();
    _inventory->ClearInventory();
    _settings->ClearLevelItemsState();
    _settings->LastStartDialogShowTime.Delete();
    _settings->IsInitialized = false;
    _settings->IsSuspended = false;
    _settings->IsAcceptedInStartScreen = false;
    _settings->IsFinalDialogOnFinalScreenShown = false;
    Mechanics().SetEventAccepted(Type(), false);
}
