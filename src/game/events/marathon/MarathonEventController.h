#pragma once

#include "base/container/Service.h"
#include "game/events/machine/BaseScheduleEventController.h"
#include "game/events/marathon/MarathonPlayerSettings.h"
#include "game/events/marathon/MarathonRemoteConfig.h"

class AppAnalytics;
class BaseDialogController;
class DialogsManager;
class GameRouterController;
class InventoryController;
class Random;

// The marathon: combos bring points, and with enough points the player reaches the steps of a ladder. The marathon's
// dialog gives the rewards of these steps.
class MarathonEventController : public BaseScheduleEventController
{
public:
    using Steps = std::vector<MarathonStepModel>;
    using BaseScheduleEventController::BaseScheduleEventController;

    // Raised with the new points and the score before them.
    ::Event<int, int> OnCurrentScoreChanged;
    ::Event<> OnRewardChanged;

    EventMechanicType Type() const override { return EventMechanicType::KnowledgeEvent; }
    bool IsSuspended() const override { return _settings->IsSuspended; }
    bool HasReward() const override { return RewardCount() > 0; }
    bool IsInitialized() const { return _settings->IsInitialized; }
    bool HasJoined() const override { return IsInitialized(); }
    bool IsActive() const { return _settings->IsActive; }
    int CurrentScore() const { return _settings->CurrentScore; }
    int HighScore() const { return _settings->HighScore; }
    Steps ElementsModel() const { return _settings->ProgressModel; }
    int RewardCount() const { return CountSteps(MarathonProgressElementState::Opened); }
    int MaxScore() const;
    // Whether every step has been reached, and whether the rewards of all steps have been given.
    bool IsReadyToFinalize() const;
    bool AreAllStepsCompleted() const;

    void Accept();
    void AddScore(int delta);
    void UpdateElementsModel();
    // Gives the rewards of the reached steps up to the first closed one.
    void DeliverRewards();
    // From 0 at the first step to 1 at the last. progressInterval receives the distance between two steps.
    float CalculateCurrentProgress(float& progressInterval) const;
    // Opens the steps, or the invitation if the player has not joined yet. onClosed is called only if they join there.
    BaseDialogController& OpenEventDialog(Callback<> onClosed = {});

    // Whether the marathon can end now. If its time runs out during a level, it goes on until that level is over.
    bool CanExpire() const;
    void Expire();
    void OnExpire() override;
    void OnFinish() override;
    void FinalizeEvent() override;

private:
    void OnStart() override;
    void OnRestore() override;
    void EnsureElementsModel();
    Steps GenerateLocalConfig() const;
    int CountSteps(MarathonProgressElementState state) const;

    Service<MarathonPlayerSettings> _settings;
    Service<const MarathonRemoteConfig> _config;
    Service<DialogsManager> _dialogs;
    Service<const GameRouterController> _router;
    Service<InventoryController> _inventory;
    Service<AppAnalytics> _analytics;
    Service<Random> _random;
};
