#include "game/store/promotions/SaleController.h"

#include "game/store/promotions/EventMachinePromotionsProvider.h"
#include "game/store/promotions/PromotionConfigProvidersFactory.h"
#include "game/store/promotions/PromotionsPlayerSettings.h"
#include "kit/player/PlayerSettings.h"

namespace
{
// A saved text that is not a version counts as no version.
JsonConfigVersion StoredListVersion(const std::string& text)
{
    try
    {
        return JsonConfigVersion(text);
    }
    catch (const std::exception&)
    {
        return {};
    }
}
}

SaleController::SaleController(
    PromotionListRemoteConfig& list, const StoreBundleRemoteConfig& bundles, PromotionsPlayerSettings& settings,
    PlayerSettings& player, IEventMachinePromotionsProvider& eventPromotions, const RealTimeTimerFactory& timers,
    const MyDtTime& time)
    : _list(list),
      _bundles(bundles),
      _settings(settings),
      _player(player),
      _eventPromotions(eventPromotions),
      _time(time),
      _saleTimerController(timers.NewTimer("sale"))
{
    _saleTimerController->OnTimerStart.Add(this, [](SaleController& self) { self.OnTimerStart(); });
    _saleTimerController->OnTimerEnd.Add(this, &SaleController::OnSaleTimerEnd);
    _saleTimerController->UpdateTimer();
    list.SubscribeAndApply(this, &SaleController::OnRemoteDataFetched);
}

bool SaleController::HasActiveSale() const
{
    return IsUpdateTimer() && !CurrentSalePromotionId().empty();
}

std::string SaleController::CurrentSalePromotionId() const
{
    return _settings.CurrentSalePromotionId;
}

std::string SaleController::PreviousSalePromotionId() const
{
    return _settings.PreviousSalePromotionId;
}

DateTime SaleController::SaleEndDate() const
{
    return _settings.CurrentSaleEndDate;
}

std::shared_ptr<const DiscountOfferDialogConfigProvider> SaleController::GetCurrentSaleConfig() const
{
    return FindSale(CurrentSalePromotionId());
}

std::shared_ptr<const DiscountOfferDialogConfigProvider> SaleController::FindSale(const std::string& promotionId) const
{
    const IPromotionConfig* record = _list.Find(promotionId);
    return std::dynamic_pointer_cast<const DiscountOfferDialogConfigProvider>(
        record ? PromotionConfigProvidersFactory::CreateProvider(*record, _bundles) : nullptr);
}

void SaleController::StartSale(const std::string& promotionId)
{
    const auto sale = FindSale(promotionId);
    if (HasActiveSale() || !sale)
        return;
    _settings.CurrentSalePromotionId = promotionId;
    _saleTimerController->StartTimer(_time.UtcNow(), TimeSpan::FromMinutes(sale->OfferTimerMinutes()));
}

void SaleController::OnSold()
{
    // Its time may have run out while the player was paying.
    if (!HasActiveSale())
        return;
    _saleTimerController->StopTimer();
    SaleEnded(_time.Now());
}

void SaleController::CheatResetSale()
{
    ResetSales(_time.Now().AddHours(-72));
}

void SaleController::OnRemoteDataFetched()
{
    const std::optional<JsonConfigVersion>& version = _list.Version();
    if (!version)
        return;
    // On another server the list may be older, and does not offer the sale of the last one.
    const bool isWithdrawn = HasActiveSale() && !_list.Find(CurrentSalePromotionId());
    if (!isWithdrawn && *version <= StoredListVersion(_settings.PromotionConfigVersion))
        return;
    ResetSales(_time.Now());
    _settings.PromotionConfigVersion = version->ToString();
}

void SaleController::OnSaleTimerEnd()
{
    _eventPromotions.UnblockPromotion(CurrentSalePromotionId());
    if (const auto sale = GetCurrentSaleConfig())
        _player.StoreRewardedShowCount(sale->OfferId()) = 0;
    // The time when the sale was due to end, even if the game notices that much later.
    SaleEnded(*_saleTimerController->GetLastEndTime());
    OnTimerEnd();
}

void SaleController::SaleEnded(DateTime endTime)
{
    _settings.CurrentSaleEndDate = endTime;
    _settings.PreviousSalePromotionId = CurrentSalePromotionId();
    _settings.CurrentSalePromotionId = std::string();
}

void SaleController::ResetSales(DateTime endTime)
{
    _saleTimerController->StopTimer();
    SaleEnded(endTime);
    _settings.PreviousSalePromotionId = std::string();
}
