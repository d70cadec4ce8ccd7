#include "game/store/shop/gift/ShopGifts.h"

#include "game/levels/unlocking/GameElements.h"
#include "game/store/offers/StoreRemoteConfigs.h"
#include "game/store/shop/gift/ShopGiftPlayerSettings.h"
#include "kit/config/gates/SoftLaunchController.h"
#include "kit/time/MyDtTime.h"

bool ShopGifts::IsUnlocked() const
{
    return _elements.IsReached(UnLockElementType::ShopGift) && _gates.IsUnlocked(SoftLaunchMechanicType::ShopGift);
}

bool ShopGifts::IsIntroduced() const
{
    return _settings.IsFreeGiftShopDialogTutorialShown;
}

bool ShopGifts::IsCollectedToday() const
{
    return _settings.LastShopGiftDate.Get().Date() == _time.UtcNow().Date();
}

bool ShopGifts::IsTodaysGift(const std::string& offerId) const
{
    const std::vector<GiftType>& week = _config.GetConfigData().GiftsByDayOfWeek;
    return size_t(Weekday()) < week.size() && TypeOf(offerId) == week[size_t(Weekday())] && ChestOf(offerId);
}

std::optional<GiftType> ShopGifts::TypeOf(const std::string& offerId) const
{
    for (const auto& [type, gift] : _config.GetConfigData().Gifts)
        if (gift.Bundle.OfferId == offerId)
            return type;
    return {};
}

const RewardChestConfig* ShopGifts::ChestOf(const std::string& offerId) const
{
    for (const auto& [type, gift] : _config.GetConfigData().Gifts)
        if (gift.Reward.ChestId == offerId)
            return &gift.Reward;
    return nullptr;
}

void ShopGifts::MarkCollected()
{
    _settings.LastDayOfWeekShopGiftCollected = Weekday();
    _settings.LastShopGiftDate = _time.UtcNow();
    _settings.IsFreeGiftShopDialogTutorialShown = true;
}

int ShopGifts::Weekday() const
{
    return int(_time.UtcNow().DayOfWeek());
}
