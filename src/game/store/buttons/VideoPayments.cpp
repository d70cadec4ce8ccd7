#include "game/store/buttons/VideoPayments.h"

#include "game/rewards/inventory/InventoryController.h"
#include "kit/player/PlayerSettings.h"

bool VideoPayments::PayOneVideo(const IPurchasingInfoProxy& offer, const GoodsMap& goods, const Json& incomeParameters)
{
    auto watched = _player.StoreRewardedShowCount(offer.OfferId());
    watched += 1;
    if (watched < offer.PriceInVideos())
        return false;
    watched = 0;
    _inventory.DeliverShopGoods(goods, incomeParameters);
    _player.IncreaseIAPCount(offer.OfferId(), 1);
    return true;
}
