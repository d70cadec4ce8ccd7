#include "game/analytics/PurchaseReport.h"

#include "base/text/Numbers.h"

int64_t PurchaseReport::LocalPriceMicros() const
{
    const size_t point = LocalPrice.find('.');
    std::string fraction = point == LocalPrice.npos ? "" : LocalPrice.substr(point + 1);
    fraction.resize(6, '0');
    return TryParseInt64(LocalPrice.substr(0, point) + fraction).value_or(0);
}
