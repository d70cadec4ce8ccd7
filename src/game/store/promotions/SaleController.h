#pragma once

#include "base/container/Container.h"
#include "kit/time/timers/RealTimeTimerController.h"

class DiscountOfferDialogConfigProvider;
class IEventMachinePromotionsProvider;
class PlayerSettings;
class PromotionListRemoteConfig;
class PromotionsPlayerSettings;
class StoreBundleRemoteConfig;

// Runs one sale at a time. It starts when its dialog is shown, and continues while the game is closed. It ends when its
// time is over, when it is bought, or when a list of promotions arrives that is newer or does not know it; only the
// first case raises OnTimerEnd.
class SaleController : public Object, public ITimerController, public ITickable
{
public:
    SaleController(
        PromotionListRemoteConfig& list, const StoreBundleRemoteConfig& bundles, PromotionsPlayerSettings& settings,
        PlayerSettings& player, IEventMachinePromotionsProvider& eventPromotions, const RealTimeTimerFactory& timers,
        const MyDtTime& time);

    bool HasActiveSale() const;
    // Empty when there is none.
    std::string CurrentSalePromotionId() const;
    std::string PreviousSalePromotionId() const;
    // When the last sale ended, or when a newer list of promotions arrived after that. The earliest possible date if
    // neither has happened.
    DateTime SaleEndDate() const;
    // Null without a sale, or when the documents have lost its offer.
    std::shared_ptr<const DiscountOfferDialogConfigProvider> GetCurrentSaleConfig() const;

    // Nothing happens while a sale runs, or when the id is not that of a sale.
    void StartSale(const std::string& promotionId);
    void OnSold();
    // For developer tools: as if the last sale had ended three days ago.
    void CheatResetSale();

    int TotalSeconds() const override { return _saleTimerController->TotalSeconds(); }
    bool IsUpdateTimer() const override { return _saleTimerController->IsUpdateTimer(); }
    void Tick() override { _saleTimerController->UpdateTimer(); }

private:
    std::shared_ptr<const DiscountOfferDialogConfigProvider> FindSale(const std::string& promotionId) const;
    void OnRemoteDataFetched();
    void OnSaleTimerEnd();
    void SaleEnded(DateTime endTime);
    void ResetSales(DateTime endTime);

    const PromotionListRemoteConfig& _list;
    const StoreBundleRemoteConfig& _bundles;
    PromotionsPlayerSettings& _settings;
    PlayerSettings& _player;
    IEventMachinePromotionsProvider& _eventPromotions;
    const MyDtTime& _time;
    const std::unique_ptr<RealTimeTimerController> _saleTimerController;
};
