#pragma once

#include "base/dates/DateTime.h"
#include "base/objects/Object.h"

// Times of lower prices.
class SaleController : public Object
{
public:
    bool HasActiveSale() const { return false; }
    // Of the running or the last sale.
    DateTime SaleEndDate() const { return {}; }
};
