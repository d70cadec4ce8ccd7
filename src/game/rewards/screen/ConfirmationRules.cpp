#include "game/rewards/screen/ConfirmationRules.h"

#include "game/rewards/chests/IRewardProxy.h"
#include "game/rewards/chests/RewardPlayerSettings.h"

#include <algorithm>

namespace
{
// Used instead of an interval: only players who last paid the full price are asked.
constexpr int IsShowAfterPurchase = -1;

// What earlier purchases decide about a chest that sells its bonus. Empty leaves the decision to the usual rules.
std::optional<bool> DecideByPurchases(int interval, RewardPlayerSettings& settings)
{
    if (interval == IsShowAfterPurchase && !settings.IsInAppPurchased)
        return false;
    if (interval < 0 || !settings.WasLastInAppChestPurchasingDiscounted)
        return {};
    if (settings.RewardChestInAppShowNumber <= interval)
        return false;
    settings.WasLastInAppChestPurchasingDiscounted = false;
    return true;
}
}

bool ShouldOfferBonusAgain(
    const IRewardProxy& chest, const RewardChestMechanicConfig& config, RewardPlayerSettings& settings)
{
    const auto bonusCount = std::ranges::count_if(chest.GetReward(), &RewardEntry::IsBonus);
    const bool isInApp = chest.GetBonusType() == GetBonusType::InApp;
    if (bonusCount == 0 || (isInApp && (chest.PaymentConfig().IsEmpty() || chest.DiscountPaymentConfig().IsEmpty())))
        return false;

    if (isInApp)
        if (const auto decision = DecideByPurchases(config.ShowInAppAfterOfferPurchaseInterval, settings))
            return *decision;

    if (bonusCount <= config.ConfirmationNeverMaxCount)
        return false;
    if (bonusCount >= config.ConfirmationAlwaysMinCount)
        return true;
    return isInApp ? settings.RewardChestInAppShowNumber >= config.InAppConfirmationInterval
                   : settings.RewardChestRewardedShowNumber >= config.RewardedVideoConfirmationInterval;
}
