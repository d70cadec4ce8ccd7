#pragma once

#include "base/collections/OrderedMap.h"
#include "kit/goods/ContainerItemType.h"

// What an offer, a chest or a gift brings: how many of each kind, in the order of its document.
using GoodsMap = OrderedMap<ContainerItemType, int>;

// 0 for a kind that is not among them.
inline int AmountOf(const GoodsMap& goods, ContainerItemType kind)
{
    const int* amount = goods.Find(kind);
    return amount ? *amount : 0;
}
