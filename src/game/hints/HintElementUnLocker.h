#pragma once

#include "game/levels/HintType.h"
#include "game/levels/unlocking/ElementUnLocker.h"
#include "kit/goods/ItemType.h"

class InventoryController;

// Opens the button of a helper early for a player who owns such a helper.
class HintElementUnLocker : public ElementUnLocker
{
public:
    HintElementUnLocker(
        UnLockElementType element, Ref<ILockableElement> view, UnLockerUpdateEvent updateEvent, ItemType item)
        : ElementUnLocker(element, std::move(view), updateEvent),
          _item(item)
    {
    }

    // Other helpers have no element; they are an error.
    static UnLockElementType HintToElementType(HintType hintType);

protected:
    bool AdditionalUnLockCondition(int levelId) const override;

private:
    const ItemType _item;
    Service<InventoryController> _inventory;
};
