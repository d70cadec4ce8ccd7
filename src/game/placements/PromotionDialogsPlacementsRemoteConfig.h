#pragma once

#include "game/placements/PlacementsRemoteConfig.h"

class AppAnalytics;

// Where promotions are shown. It is reported which of its versions reach the players.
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
