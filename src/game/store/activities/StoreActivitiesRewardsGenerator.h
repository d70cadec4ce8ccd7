#pragma once

#include "game/store/activities/ActivitiesSlotsData.h"

class RewardHelper;

// Draws the slots of a period.
class StoreActivitiesRewardsGenerator : public Object
{
public:
    explicit StoreActivitiesRewardsGenerator(RewardHelper& rewards) : _rewards(rewards) {}

    ActivitiesSlotsData GenerateSlotsData(const StoreActivitiesBlockConfig& config);
    // Nothing for a slot that the game can neither give nor take payment for.
    std::optional<StoreActivitySlotData> GenerateSlotData(const std::string& slotId, const ActivitiesBlockSlot& slot);

private:
    RewardHelper& _rewards;
};
