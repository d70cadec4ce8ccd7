#pragma once

#include "base/enums/Enum.h"

// What kind of thing a product is for the store.
ENUM(ProductType, Consumable = 0, NonConsumable = 1, Subscription = 2)
