#include "game/placements/PromotionDialogsPlacementsRemoteConfig.h"

#include "game/analytics/AppAnalytics.h"

void PromotionDialogsPlacementsRemoteConfig::OnReceived(const JsonConfigVersion& version, const std::string& text)
{
    _analytics.TrackPromotionConfigReceiveVersion(version.ToString(), text);
}

void PromotionDialogsPlacementsRemoteConfig::OnApplied(const JsonConfigVersion& version, const std::string& text)
{
    if (IsLocal())
        _analytics.TrackPromotionConfigDefault(version.ToString(), text);
    else
        _analytics.TrackPromotionConfigVersionChange(version.ToString(), text);
}
