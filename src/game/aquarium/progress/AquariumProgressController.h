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

// A star target whose chest the player has just got.
struct AquariumRewardData
{
    // The aquarium that this target has opened, if any.
    std::optional<AquariumId> UnlockedAquariumId;
    RewardScreenController& RewardScreen;
};

// Each item in an aquarium counts as a star. Reaching a star target earns a chest; the last target also opens the next
// aquarium. A chest that was missed because the game closed comes when the aquarium is next in view.
class AquariumProgressController : public Component,
                                   public INavBarActivateListener,
                                   public INavBarHideListener,
                                   public INavBarResetListener
{
public:
    AquariumProgressController(AquariumViewController& viewController, AquariumProgressView& view);
    void Construct(const AquariumRemoteConfig& config);

    // Each factor is the share of all stars between the previous target and this one. The last target always needs all
    // stars.
    static std::vector<int> CalculateTargetsValues(const std::vector<float>& starsFactor, int totalStars);

    // Gives the chest of the next target if the player has reached it; at most one chest per call.
    std::optional<AquariumRewardData> GetRewards();

    void OnNavBarActivate() override { _isInView = true; }
    void OnNavBarHide() override { _isInView = false; }
    void OnNavBarReset() override { _isInView = false; }

private:
    // The target whose chest is due, if any. Only the aquarium that is being filled can have one.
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
