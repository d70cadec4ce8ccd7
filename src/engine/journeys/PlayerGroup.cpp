#include "engine/journeys/PlayerGroup.h"

void PlayerGroup::GiveTurn(FrameQueues* queues, Tweens* tweens)
{
    _queuesInUse.reset();
    _tweensInUse.reset();
    if (!queues)
        return;
    _queuesInUse.emplace(*queues);
    _tweensInUse.emplace(*tweens);
}
