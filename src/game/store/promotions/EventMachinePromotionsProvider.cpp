#include "game/store/promotions/EventMachinePromotionsProvider.h"

#include "game/store/promotions/PromotionListRemoteConfig.h"
#include "kit/player/PlayerSettings.h"

namespace
{
constexpr std::pair<const char*, EventMechanicType> PromotionsMap[] = {
    {"ChristmasPromo", EventMechanicType::ChristmasPromotion}};
}

std::optional<std::string> EventMachinePromotionsProvider::GetOfferId(const std::string& promotionId) const
{
    for (const auto& [id, type] : PromotionsMap)
        for (const DiscountOfferConfig& offer : _list.GetConfigData().DiscountOffers)
            if (offer.Id == promotionId && offer.Id == id)
                return offer.Bundle.OfferId;
    return {};
}

std::optional<std::string> EventMachinePromotionsProvider::GetPromotionId(EventMechanicType type) const
{
    for (const auto& [id, mechanic] : PromotionsMap)
        if (mechanic == type)
            return id;
    return {};
}

void EventMachinePromotionsProvider::UnblockPromotion(const std::string& promotionId)
{
    if (const auto offerId = GetOfferId(promotionId))
        _player.ResetIAPCount(*offerId);
}
