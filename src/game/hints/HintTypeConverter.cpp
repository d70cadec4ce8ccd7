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

std::string HintTypeConverter::MapToLowerCase(HintType type)
{
    switch (type)
    {
    case HintType::Hint1:
        return "hint_1";
    case HintType::Hint2:
        return "hint_2";
    case HintType::Hint3:
        return "hint_3";
    case HintType::ByRewardVideo:
        return "rewarded";
    case HintType::CellHint1:
        return "cell_hint_1";
    case HintType::CellHint2:
        return "cell_hint_2";
    case HintType::CellHint3:
        return "cell_hint_3";
    default:
        throw MissingKey("no lower-case name for the hint " + EnumName(type));
    }
}
