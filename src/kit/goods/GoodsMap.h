#pragma once

#include "base/collections/OrderedMap.h"
#include "kit/goods/ContainerItemType.h"

// The contents of an offer, a chest or a gift: the amount of each kind, in the order of its document.
using GoodsMap = OrderedMap<ContainerItemType, int>;

// 0 if the goods do not include this kind.
inline int AmountOf(const GoodsMap& goods, ContainerItemType kind)
{
    const int* amount = goods.Find(kind);
    return amount ? *amount : 0;
}
