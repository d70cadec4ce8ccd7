#include "game/analytics/BiAnalyticsHelper.h"

#include "game/analytics/AnalyticsRecord.h"
#include "kit/goods/GoodsData.h"

Json BiAnalyticsHelper::BuildIncomeParameters(
    const std::string& source, CurrencySourceType sourceType, CurrencyMonetizationType monetizationType)
{
    return AnalyticsParameters(
        {{"source", source}, {"source_type", EnumName(sourceType)}, {"monetization_type", EnumName(monetizationType)}});
}

std::string BiAnalyticsHelper::RemovePrefix(const std::string& id)
{
    for (const std::string_view prefix : {"wp_", "wp.", "com.brightwake.lanternharbor."})
        if (id.starts_with(prefix))
            return id.substr(prefix.size());
    return id;
}

Json BiAnalyticsHelper::GetLevelStatedEventParameters(const LevelInfo&) const
{
    return Json::Object();
}

Json BiAnalyticsHelper::GetLevelCompletedEventParameters(const LevelInfo&) const
{
    return Json::Object();
}

Json ToAnalyticsParameters(const GoodsData& goods)
{
    return BiAnalyticsHelper::BuildIncomeParameters(
        BiAnalyticsHelper::RemovePrefix(goods.Source), goods.SourceType, CurrencyMonetizationType::Iap);
}
