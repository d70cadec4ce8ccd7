#pragma once

#include "app/journeys/JourneyWorldPart.h"
#include "game/advertising/AdPlacements.h"
#include "services/ads/MediationSwitches.h"

class AdRewardedHandler;
class AdsController;
class JourneyPlayer;
class JourneyWorld;
struct MediationLogEntry;

// Advertisements in journeys. Unless a script changes this, videos are available and end at once, and nothing opens by
// itself.
class JourneyAds : public Object, public JourneyWorldPart
{
public:
    explicit JourneyAds(JourneyWorld& world);
    ~JourneyAds() override;

    void Reset(const Json& options) override;
    void BeforeStart(App& app) override;
    void AfterStart(App& app) override;
    void AddJourneyFunctions(JourneyFunctions& functions) override;

private:
    void Change(const Json& switches);
    void SetVideos(JourneyPlayer& player, const std::string& how);
    bool ClickVideo(AdsController& ads, RewardedPlacements placement);
    void OnLogEntry(const MediationLogEntry& entry);

    JourneyWorld& _world;
    std::unique_ptr<MediationSwitches> _switches;
    std::string _catalogKey;
    // Null until the script uses "video" for the first time in a run of the game.
    std::unique_ptr<AdRewardedHandler> _handler;
    // How many advertisements have been shown, by format.
    std::map<std::string, int> _shown;
    int _paid = 0;
    int _ended = 0;
};
