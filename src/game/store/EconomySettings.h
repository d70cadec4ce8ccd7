#pragma once

#include "base/objects/Object.h"

// Prices and gifts.
class EconomySettings : public Object
{
public:
    // What a new player begins with.
    int InitCoinsAmount() const { return 350; }
};
