#pragma once

#include "base/tasks/Task.h"
#include "game/advertising/AdPlacements.h"

class AdsController;
class AdsPlayerSettings;
class PromotionsDialogPlacementController;

// The advertisement between two levels. Callers do not wait for it, because the game is paused while it is shown.
class CompleteLevelInterstitial : public Object
{
public:
    CompleteLevelInterstitial(
        AdsController& ads, AdsPlayerSettings& settings, PromotionsDialogPlacementController& promotions);

    void ShowAdMainLevel() { ShowAd(InterstitialPlacements::CompleteLevel); }
    void ShowAdDailyLevel() { ShowAd(InterstitialPlacements::CompleteDailyLevel); }
    void ShowAdDepthSecrets() { ShowAd(InterstitialPlacements::CompleteDepthSecretsLevel); }

private:
    Task<> ShowAd(InterstitialPlacements placement);

    AdsController& _ads;
    AdsPlayerSettings& _settings;
    PromotionsDialogPlacementController& _promotions;
};
