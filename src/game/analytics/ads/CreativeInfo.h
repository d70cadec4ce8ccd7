#pragma once

#include "game/analytics/AnalyticsValue.h"
#include "kit/player/Saved.h"

// Which advertisement a network has given us.
struct CreativeInfo
{
    std::string AdUnitIdentifier;
    std::string AdFormat;
    std::string NetworkName;
    std::string NetworkPlacement;
    std::string Placement;
    std::string CreativeIdentifier;

    AnalyticsMap GetParameters() const
    {
        return {{"adUnitIdentifier", AdUnitIdentifier},
                {"adFormat", AdFormat},
                {"networkName", NetworkName},
                {"networkPlacement", NetworkPlacement},
                {"placement", Placement},
                {"creativeIdentifier", CreativeIdentifier}};
    }

    void Fields(Archive& a)
    {
        a("AdUnitIdentifier", AdUnitIdentifier);
        a("AdFormat", AdFormat);
        a("NetworkName", NetworkName);
        a("NetworkPlacement", NetworkPlacement);
        a("Placement", Placement);
        a("CreativeIdentifier", CreativeIdentifier);
    }
};

class AdCreativePlayerSettings : public BasePlayerSettings
{
public:
    using BasePlayerSettings::BasePlayerSettings;

    // The advertisement that covered the game when it went to the background. Empty while the game is in front.
    Saved<std::string> LastCreativeInfo{this, "ad_LastCreativeInfo"};
    Saved<CreativeInfo> LastBannerInfo{this, "ad_LastBannerInfo"};
};
