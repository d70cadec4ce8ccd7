#pragma once

#include "base/objects/Object.h"

#include <algorithm>

// What the money box holds, and how it fills.
struct MoneyBoxInfo
{
    int StoredCoins = 0;
    int CoinsPerLevel = 0;
    int MaxCoins = 0;
    bool IsCanTakeMoney = false;
};

// Saves coins for each level, which the player can buy.
class MoneyBoxController : public Object
{
public:
    const MoneyBoxInfo& Info() const { return _info; }
    // For tests.
    void SetInfo(const MoneyBoxInfo& info) { _info = info; }

    void AddLevelCompleteCoins()
    {
        _info.StoredCoins = std::min(_info.StoredCoins + _info.CoinsPerLevel, _info.MaxCoins);
    }

private:
    MoneyBoxInfo _info;
};
