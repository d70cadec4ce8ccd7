#pragma once

#include "game/daily/DailyMechanicType.h"
#include "game/levels/unlocking/UnLockElementType.h"
#include "kit/goods/RewardEventType.h"

// Both functions throw for a value without a counterpart, such as None.
namespace DailyMechanicTypeAdapter
{
inline DailyMechanicType Convert(RewardEventType type)
{
    if (type != RewardEventType::StarDay)
        throw MissingKey("no daily mechanic for " + EnumName(type));
    return DailyMechanicType::StarDay;
}

inline UnLockElementType Convert(DailyMechanicType type)
{
    if (type != DailyMechanicType::StarDay)
        throw MissingKey("no element for " + EnumName(type));
    return UnLockElementType::StarDayDailyMechanic;
}
}
