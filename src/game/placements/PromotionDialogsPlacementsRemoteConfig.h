#pragma once

#include "game/placements/PlacementsRemoteConfig.h"

class AppAnalytics;

// The placements at which promotions are shown. Reports which versions of the document reach the players.
class PromotionDialogsPlacementsRemoteConfig : public PlacementsRemoteConfigBase
{
public:
    explicit PromotionDialogsPlacementsRemoteConfig(AppAnalytics& analytics)
        : PlacementsRemoteConfigBase("promotion_placements_config"),
          _analytics(analytics)
    {
    }

protected:
    void OnReceived(const JsonConfigVersion& version, const std::string& text) override;
    void OnApplied(const JsonConfigVersion& version, const std::string& text) override;

private:
    AppAnalytics& _analytics;
};
