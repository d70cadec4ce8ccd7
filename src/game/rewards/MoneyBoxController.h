#pragma once

#include "base/objects/Object.h"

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

    void AddLevelCompleteCoins() {}

private:
    MoneyBoxInfo _info;
};
