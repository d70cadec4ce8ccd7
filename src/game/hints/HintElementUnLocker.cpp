#include "game/hints/HintElementUnLocker.h"

#include "base/errors/Errors.h"
#include "game/rewards/inventory/InventoryController.h"

bool HintElementUnLocker::AdditionalUnLockCondition(int levelId) const
{
    constexpr int FirstLevelWithHints = 2;
    return levelId >= FirstLevelWithHints && (_inventory->HasItem(_item) || IsElementTutorialShown());
}

UnLockElementType HintElementUnLocker::HintToElementType(HintType hintType)
{
    switch (hintType)
    {
    case HintType::Hint1:
        return UnLockElementType::SeaHorse;
    case HintType::Hint2:
        return UnLockElementType::Crab;
    case HintType::Hint3:
        return UnLockElementType::Jellyfish;
    default:
        throw ArgumentError("Can't convert hint type " + EnumName(hintType));
    }
}
