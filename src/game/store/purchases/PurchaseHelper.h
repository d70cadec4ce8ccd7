#pragma once

#include "game/store/purchases/frameworks/IapSystemType.h"

struct StoreProduct;

namespace PurchaseHelper
{
// Reads the order's id from the receipt of this purchase system; empty if the receipt has another format.
std::optional<std::string> GetOrderId(const StoreProduct& product, std::optional<IapSystemType> system);
}
