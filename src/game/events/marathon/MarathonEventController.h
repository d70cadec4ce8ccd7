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

// The marathon: points for words in a row climb a ladder of steps, whose rewards its dialog pays.
class MarathonEventController : public BaseScheduleEventController
{
public:
    using Steps = std::vector<MarathonStepModel>;
    using BaseScheduleEventController::BaseScheduleEventController;

    // The points that come, and the score before them.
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
    // Every step is reached; every step is paid.
    bool IsReadyToFinalize() const;
    bool AreAllStepsCompleted() const;

    void Accept();
    void AddScore(int delta);
    void UpdateElementsModel();
    // Pays the reached steps up to the first closed one.
    void DeliverRewards();
    // From 0 at the first step to 1 at the last; each gap between two fills one interval.
    float CalculateCurrentProgress(float& progressInterval) const;
    // The steps, or the invitation; the callback comes after the player has joined there.
    BaseDialogController& OpenEventDialog(Callback<> onClosed = {});

    // Time never runs out in the middle of a level.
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
