#pragma once

#include "base/container/Service.h"
#include "game/events/machine/BaseScheduleEventController.h"
#include "game/events/trading/CustomEventTradesRepository.h"

class GameRouterController;
class ICurrentCustomEventSelector;

// The trading event from its start to its end: season, offers and inventory.
class CustomEventEventController : public BaseScheduleEventController
{
public:
    using BaseScheduleEventController::BaseScheduleEventController;

    EventMechanicType Type() const override { return EventMechanicType::CustomEvent; }
    bool AffectsLevels() const override { return true; }
    // "Not now" applies until the end of the day.
    bool IsSuspended() const override;
    bool HasJoined() const override { return IsAccepted(); }
    bool HasReward() const override { return _trades->TradesAvailableCount() > 0; }
    bool IsFinalized() const override { return !IsActive() && IsFinished(); }
    void SetFinalized(bool) override {}
    void OnExpire() override;
    void OnFinish() override;

    bool IsActive() const { return _settings->IsActive; }
    bool IsInitialized() const { return _settings->IsInitialized; }
    // Whether the player has joined.
    bool IsAccepted() const;
    void Join();
    void Decline();
    CustomEventInventory& Inventory() const { return *_inventory; }
    CustomEventTradesRepository& TradesRepository() const { return *_trades; }
    CustomEventPlayerSettings& Settings() const { return *_settings; }
    const CustomEventConfig& Config() const { return _config->GetConfigData(); }

    // Whether the event's time is over and the player is on the main menu. During a level, the event goes on until that
    // level is over.
    bool CanExpire() const;
    // From now on, no more items appear, but completed offers can still be accepted.
    void Expire();

    // Takes the price of a completed offer and, while the event runs, replaces the offer. If this returns true,
    // credit the chest without a wait in between, so that everything is saved together.
    bool AcceptTrade(SharedTradeOffer offer);
    void SpendItems(const TierCounts& items);
    void UpdateTrades();
    void TryInitializeTrades();

private:
    void OnStart() override;
    void OnRestore() override;
    void SetCustomEvent();
    void ClearCustomEvent();

    Service<ICurrentCustomEventSelector> _selector;
    Service<CustomEventInventory> _inventory;
    Service<CustomEventTradesRepository> _trades;
    Service<CustomEventPlayerSettings> _settings;
    Service<const CustomEventRemoteConfig> _config;
    Service<GameRouterController> _router;
};
