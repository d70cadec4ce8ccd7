#pragma once

#include "game/levels/HintType.h"
#include "game/levels/unlocking/ElementUnLocker.h"
#include "kit/goods/ItemType.h"

class InventoryController;

// Opens the button of a helper early for a player who owns such a helper, or who has met it before: a saved game that
// comes to another device brings along which tips were seen, but not what was open.
class HintElementUnLocker : public ElementUnLocker
{
public:
    HintElementUnLocker(
        UnLockElementType element, Ref<ILockableElement> view, UnLockerUpdateEvent updateEvent, ItemType item)
        : ElementUnLocker(element, std::move(view), updateEvent),
          _item(item)
    {
    }

    // Throws for hints that have no such button.
    static UnLockElementType HintToElementType(HintType hintType);

protected:
    bool AdditionalUnLockCondition(int levelId) const override;

private:
    const ItemType _item;
    Service<InventoryController> _inventory;
};
