#pragma once

#include "base/objects/Object.h"

// Purchases for real money.
class IPurchaser
{
public:
    virtual ~IPurchaser() = default;
    // Chooses the shop for the player's country and opens it.
    virtual void InitializePurchasing() = 0;
};

class PurchasesController : public Object, public IPurchaser
{
public:
    void InitializePurchasing() override {}
};
