#pragma once

#include "base/json/Json.h"
#include "base/objects/Object.h"
#include "kit/goods/CurrencySourceType.h"

class LevelInfo;
struct GoodsData;

// Puts together what events about coins, items and levels carry.
class BiAnalyticsHelper : public Object
{
public:
    // Every change of coins and items is reported with such an object; "source" is never missing.
    static Json BuildIncomeParameters(
        const std::string& source, CurrencySourceType sourceType, CurrencyMonetizationType monetizationType);

    // The name of a product without the prefix of its store.
    static std::string RemovePrefix(const std::string& id);

    Json GetLevelStatedEventParameters(const LevelInfo& level) const;
    Json GetLevelCompletedEventParameters(const LevelInfo& level) const;

    int LastStartedLevelId = 0;
};

// What is reported when the player gets the goods of a purchase.
Json ToAnalyticsParameters(const GoodsData& goods);
