#pragma once

#include "game/store/purchases/frameworks/IapSystemType.h"

struct StoreProduct;

namespace PurchaseHelper
{
// As the receipt of that system tells it; nothing when the receipt has another form.
std::optional<std::string> GetOrderId(const StoreProduct& product, std::optional<IapSystemType> system);
}
