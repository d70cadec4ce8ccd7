#pragma once

#include "game/events/trading/CustomEventGenerators.h"
#include "game/events/trading/CustomEventInventory.h"

// The offers that are open.
class CustomEventTradesRepository : public Object
{
public:
    static constexpr int InitialTradesCount = 3;

    CustomEventTradesRepository(
        CustomEventPlayerSettings& settings, CustomEventInventory& inventory,
        ICustomEventTradeGenerationService& generator);

    Event<> TradesGenerated;
    Event<> TradesUpdated;

    const std::vector<SharedTradeOffer>& TradeOffers() const { return _offers; }
    // The number of offers for which the player has enough items.
    int TradesAvailableCount() const;

    void GenerateInitialTrades();
    SharedTradeOffer CreateNewTrade();
    SharedTradeOffer SubstituteTradeWithNew(const CustomEventTradeOffer& offer);
    void RemoveTrade(const CustomEventTradeOffer& offer);
    void UpdateTradesAvailability();
    void DisableNotCompletedTrades();
    void ClearTrades();
    // Also gives the open offers numbers that no later offer will have.
    void SetRecipeIndexFromCheats(int index);

private:
    void CheckTradeAvailability(CustomEventTradeOffer& offer) const;
    void Store();

    CustomEventPlayerSettings& _settings;
    CustomEventInventory& _inventory;
    ICustomEventTradeGenerationService& _generator;
    std::vector<SharedTradeOffer> _offers;
};
