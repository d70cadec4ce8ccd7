#pragma once

#include "base/enums/Enum.h"

ENUM(ProductType, Consumable = 0, NonConsumable = 1, Subscription = 2)
