#include "game/hints/HintTypeConverter.h"

std::string HintTypeConverter::MapToOldName(HintType type)
{
    switch (type)
    {
    case HintType::Hint1:
        return "NextCharacter";
    case HintType::Hint3:
        return "RandomCharacters";
    case HintType::Hint2:
        return "OpenCharacter";
    case HintType::ByRewardVideo:
    case HintType::CellHint1:
    case HintType::CellHint2:
    case HintType::CellHint3:
        return EnumName(type);
    default:
        throw MissingKey("no old name for the hint " + EnumName(type));
    }
}
