#include "game/player/GoodsData.h"

#include "game/analytics/BiAnalyticsHelper.h"

Json GoodsData::ToAnalyticsParameters() const
{
    return BiAnalyticsHelper::BuildIncomeParameters(
        BiAnalyticsHelper::RemovePrefix(Source), SourceType, CurrencyMonetizationType::Iap);
}
