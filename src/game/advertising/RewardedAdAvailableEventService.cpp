#include "game/advertising/RewardedAdAvailableEventService.h"

#include "game/advertising/formats/AdRewardedController.h"

void RewardedAdAvailableEventService::SetStatus(
    IAdRewardedController& controller, RewardedPlacements placement, bool status)
{
    if (!_isStarted)
        return;
    const auto [known, isNew] = _statuses.try_emplace(placement, status);
    if (isNew || std::exchange(known->second, status) != status)
        controller.SendAdAvailable();
}
