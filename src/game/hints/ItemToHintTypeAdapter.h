#pragma once

#include "game/levels/HintType.h"
#include "kit/goods/ItemType.h"

// Converts between the helpers in the inventory and their hints. Throws for values without a counterpart.
namespace ItemToHintTypeAdapter
{
inline HintType Convert(ItemType item)
{
    switch (item)
    {
    case ItemType::Hint1:
        return HintType::Hint1;
    case ItemType::Hint2:
        return HintType::Hint2;
    case ItemType::Hint3:
        return HintType::Hint3;
    default:
        throw MissingKey("no hint for the item " + EnumName(item));
    }
}

inline ItemType ConvertBack(HintType hint)
{
    switch (hint)
    {
    case HintType::Hint1:
    case HintType::CellHint1:
        return ItemType::Hint1;
    case HintType::Hint2:
    case HintType::CellHint2:
        return ItemType::Hint2;
    case HintType::Hint3:
    case HintType::CellHint3:
        return ItemType::Hint3;
    default:
        throw MissingKey("no item for the hint " + EnumName(hint));
    }
}

// True for the kinds that appear as a video badge on a letter of the board.
constexpr bool IsCellHint(HintType hint)
{
    return hint == HintType::CellHint1 || hint == HintType::CellHint2 || hint == HintType::CellHint3;
}
}
