#include "game/store/purchases/PurchasesController.h"

#include "base/log/Dbg.h"
#include "base/text/Format.h"
#include "game/store/offers/EconomySettings.h"
#include "game/store/offers/PaymentConfigProxy.h"
#include "game/store/purchases/GoodsIssuer.h"
#include "game/store/purchases/PurchaseFollowUp.h"
#include "game/store/purchases/PurchaseReports.h"
#include "game/store/purchases/PurchasesPlayerSettings.h"
#include "kit/application/Consts.h"
#include "kit/player/PlayerSettings.h"

PurchaseProcessingResult PurchasesController::ProcessPurchase(const StoreProduct& product)
{
    if (std::exchange(_settings.IsFailNextPurchase, false))
    {
        // The buyer stops waiting; the goods come with the next start.
        if (std::exchange(_isPurchasingInited, false))
            OnPurchaseFailedEvent(StoreFailureReason::Unknown);
        throw InvalidState("Purchasing restore test.");
    }

    if (!_settings.IsIssued(product.TransactionId))
    {
        Dbg::Log(Consts::IAPTag, "detect item index");
        const OfferPtr offer = FindOffer(product.Id);
        if (!IssueGoods(product.Id, offer))
        {
            OnPurchaseFailed(product, {StoreFailureReason::Unknown, "nothing is known of its goods"});
            return PurchaseProcessingResult::Pending;
        }
        const std::optional<GoodsData> prepared = _issuer.TryGetPreparedGoods(product.Id);
        _settings.MarkIssued(product.TransactionId, prepared ? prepared->Goods : GoodsMap());
        PurchaseProcesseInternal(product.Id, offer);
        _reports.ReportCompleted(product, offer.get(), _purchasePlace);
        _purchasingFramework->OnPurchaseComplete(product);
    }
    return _settings.SaveToDisk() ? PurchaseProcessingResult::Complete : PurchaseProcessingResult::Pending;
}

OfferPtr PurchasesController::FindOffer(const std::string& productId) const
{
    OfferPtr found;
    for (const OfferPtr& offer : _economy.AllPaymentConfigs())
        if (offer->ProductId() == productId)
            found = offer;
    return found;
}

// When the saved data have forgotten the purchase, the catalogue may still know what it gives.
bool PurchasesController::IssueGoods(const std::string& productId, const OfferPtr& offer)
{
    if (!_issuer.TryGetPreparedGoods(productId) && offer && offer->Type() != StoreProductType::MoneyBox &&
        !offer->Goods().IsEmpty())
        _issuer.PrepareGoods(productId, offer->Goods(), productId, CurrencySourceType::Shop);

    // For an earlier purchase without goods, a prepared action is not enough. The reward road always has one, so the
    // player would get nothing for their money.
    const bool isForgotten = !_isPurchasingInited && !_issuer.TryGetPreparedGoods(productId);
    return !isForgotten && _issuer.IssueGoods(productId);
}

void PurchasesController::PurchaseProcesseInternal(const std::string& consoleId, OfferPtr offer)
{
    Dbg::Log(Consts::IAPTag, Format("ProcessPurchase: PASS. Product: '{0}'", consoleId));
    const bool isRestored = !std::exchange(_isPurchasingInited, false);
    const std::optional<GoodsData> prepared = _issuer.TryGetPreparedGoods(consoleId);
    if (isRestored && prepared)
        _issuer.AddRestoredGoods(prepared->Goods);
    // Cleared before the listeners are called, because one of them may buy the same product again.
    _issuer.ClearPreparedGoods(consoleId);

    if (!offer && _startedOffer && _startedOffer->ProductId() == consoleId)
        offer = _startedOffer;
    if (!offer)
        offer = std::make_shared<PaymentConfigProxy>(
            consoleId, PaymentConfigs{{PaymentConfigType::Current, {.ConsoleId = consoleId}}});
    if (isRestored)
        _followUp.OnRestored();
    else
        OnPurchaseComplete(offer);

    if (const int* coins = prepared ? prepared->Goods.Find(ContainerItemType::Coins) : nullptr)
        _reports.ReportCoins(consoleId, *coins);
    _followUp.OnDelivered();
}

void PurchasesController::OnPurchaseComplete(const OfferPtr& offer)
{
    _player.IncreaseIAPCount(offer->OfferId(), 1);
    OnPurchaseCompleteEvent(offer);
    _followUp.OnBought();
}

bool PurchasesController::IsFinalFailure(StoreFailureReason reason)
{
    return reason != StoreFailureReason::ExistingPurchasePending &&
           reason != StoreFailureReason::DuplicateTransaction && reason != StoreFailureReason::Unknown;
}

void PurchasesController::OnPurchaseFailed(const StoreProduct& product, const PurchaseFailureDescription& description)
{
    const StoreFailureReason reason = description.Reason;
    if (IsFinalFailure(reason))
        _issuer.ClearPreparedGoods(product.Id);
    else if (reason == StoreFailureReason::ExistingPurchasePending)
        _issuer.PutBackEarlierGoods(product.Id);
    _isPurchasingInited = false;
    OnPurchaseFailedEvent(reason);
    Dbg::Log(
        Consts::IAPTag,
        Format("OnPurchaseFailed: FAIL. Product: '{0}', PurchaseFailureReason: {1}", product.StoreSpecificId, reason));
    _reports.ReportFailed(product, _purchasePlace, reason);
}
