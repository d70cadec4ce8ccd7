#pragma once

#include "engine/nodes/Component.h"
#include "game/aquarium/AquariumId.h"
#include "game/aquarium/AquariumRemoteConfig.h"
#include "game/screens/navigation/NavBarFrameRouterController.h"

#include <optional>
#include <vector>

class AppAnalytics;
class AquariumPlayerSettings;
class AquariumProgressView;
class AquariumsMetaInfo;
class AquariumView;
class AquariumViewController;
class RewardChestMechanicController;
class RewardScreenController;

// A target that was paid just now.
struct AquariumRewardData
{
    // The aquarium that it has opened.
    std::optional<AquariumId> UnlockedAquariumId;
    RewardScreenController& RewardScreen;
};

// Each thing in an aquarium is a star. Targets of stars pay chests, and the last one opens the next aquarium. A chest
// that the player has not got, because the game was closed, comes when the aquarium is next in view.
class AquariumProgressController : public Component,
                                   public INavBarActivateListener,
                                   public INavBarHideListener,
                                   public INavBarResetListener
{
public:
    AquariumProgressController(AquariumViewController& viewController, AquariumProgressView& view);
    void Construct(const AquariumRemoteConfig& config);

    // Each factor is the share of the stars from one target to the next; the last target takes all.
    static std::vector<int> CalculateTargetsValues(const std::vector<float>& starsFactor, int totalStars);

    // Pays the next target if it is reached; at most one.
    std::optional<AquariumRewardData> GetRewards();

    void OnNavBarActivate() override { _isInView = true; }
    void OnNavBarHide() override { _isInView = false; }
    void OnNavBarReset() override { _isInView = false; }

private:
    // The target whose chest is due, when the aquarium on the screen is the one that is being filled.
    std::optional<int> ReachedTarget() const;
    void SetupProgress(AquariumView* view);
    std::optional<AquariumId> CompleteTarget(int targetIndex);
    RewardScreenController& ShowRewardScreen(int targetIndex);

    Service<const AquariumsMetaInfo> _aquariums;
    Service<AquariumPlayerSettings> _settings;
    Service<RewardChestMechanicController> _chests;
    Service<AppAnalytics> _analytics;
    AquariumConfig _config;
    Ref<AquariumProgressView> _view;
    Ref<AquariumView> _aquariumView;
    std::vector<int> _targetsValue;
    bool _isInView = false;
};
