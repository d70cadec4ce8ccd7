#include "engine/journeys/Company.h"

void Company::GiveTurn(FrameQueues* queues, Tweens* tweens)
{
    _queuesInUse.reset();
    _tweensInUse.reset();
    if (!queues)
        return;
    _queuesInUse.emplace(*queues);
    _tweensInUse.emplace(*tweens);
}
