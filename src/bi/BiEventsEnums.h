#pragma once

#include <string>

namespace Bi
{
enum class MonetizationTypes
{
    Free = 0,
    Rewarded = 1,
    Iap = 2
};

enum class SourceTypes
{
    Meta = 0,
    Core = 1,
    DailyLevel = 2,
    Event = 3,
    DailyBonus = 4,
    Spins = 5,
    PiggyBank = 6,
    Shop = 7,
    Offers = 8,
    SkipLevel = 9
};

enum class CurrencyTypes
{
    Coins = 0,
    HintOpenFirstLetter = 1,
    HintOpenSeveralLetters = 2,
    HintOpenAnyLetter = 3,
    WheelSpin = 4,
    ElementOfCollection = 5,
    AutoOpener = 6,
    AutoOpenerUnlimited = 7,
    HintMagnet = 8,
    HintCancel = 9,
    HintShuffle = 10,
    HintClear = 11,
    Lives = 12,
    HintExtraSlot = 13,
    BattleTicket = 14,
    HintShowMeaning = 15,
    HintHelp = 16,
    HintUndo = 17,
    HintJoker = 18,
    HintWand = 19
};

// The texts that the server expects; a value without one is written as its number.
namespace BiEventsEnums
{
std::string ToString(MonetizationTypes type);
std::string ToString(SourceTypes type);
std::string ToString(CurrencyTypes type);
}
}
