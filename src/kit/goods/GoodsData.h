#pragma once

#include "base/json/Archive.h"
#include "kit/goods/ContainerItemType.h"
#include "kit/goods/CurrencySourceType.h"

#include <string>

// Purchased goods, kept until the player has received them.
struct GoodsData
{
    OrderedMap<ContainerItemType, int> Goods;
    // Where they were bought, for analytics.
    std::string Source;
    CurrencySourceType SourceType = CurrencySourceType::Meta;

    void Fields(Archive& a)
    {
        a("Goods", Goods);
        a("Source", Source);
        a("SourceType", SourceType);
    }
};
