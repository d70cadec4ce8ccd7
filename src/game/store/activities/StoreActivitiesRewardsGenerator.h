#pragma once

#include "game/store/activities/ActivitiesSlotsData.h"

class RewardHelper;

// Chooses the rewards for the slots of a period at random.
class StoreActivitiesRewardsGenerator : public Object
{
public:
    explicit StoreActivitiesRewardsGenerator(RewardHelper& rewards) : _rewards(rewards) {}

    ActivitiesSlotsData GenerateSlotsData(const StoreActivitiesBlockConfig& config);
    StoreActivitySlotData GenerateSlotData(const std::string& slotId, const ActivitiesBlockSlot& slot);

private:
    RewardHelper& _rewards;
};
