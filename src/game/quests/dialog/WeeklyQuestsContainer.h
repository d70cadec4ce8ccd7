#pragma once

#include "game/quests/dialog/WeeklyQuestChestView.h"
#include "game/quests/QuestsRemoteConfig.h"
#include "game/quests/QuestType.h"

class AnimationsManager;
class AppAnalytics;
class InputController;
class ProgressBar;
class QuestsController;
class QuestsPlayerSettings;
class RewardChestMechanicController;
class ScrollView;
class TimerView;

// The progress towards the weekly chests. Each quest reward counts as one, first towards the first chest, then towards
// the second.
struct WeeklyProgress
{
    QuestStateType State = QuestStateType::InProgress;
    int Progress = 0;
    int Step = 0;

    bool IsFirstStepPassed() const { return Step > 0 || State != QuestStateType::InProgress; }
    bool IsFullStepPassed() const { return Step > 0 && State != QuestStateType::InProgress; }
    // How full the bar is, from 0 to 1. Each chest takes up half of it.
    float GetProgress(const WeeklyQuestConfig& config) const;
};

// The bar with the two chests of the week. It hands out a chest that is full.
class WeeklyQuestsContainer : public Component
{
public:
    static WeeklyQuestsContainer& Build(ScrollView& list);

    // The bar is hidden until the daily quests unlock.
    void SetupContainer();
    void ResetContainer();
    // Moves the bar once the reward that has counted has flown to its counter.
    void PlayProgressAnimation();
    // If a chest is full, scrolls to it and opens it.
    void UpdateWeeklyRewardStatus();

private:
    WeeklyProgress SavedProgress() const;
    WeeklyQuestChestView& ChestOf(int step) const { return step < 1 ? *_firstStepChestView : *_fullStepChestView; }
    void UpdateProgress();
    void UpdateProgressTexts();
    void ShowChestReward();
    void TrackQuestCompleted(int step) const;
    void OnChestTaken(int step);
    void PlaySwitchCompleteView();

    Service<QuestsController> _controller;
    Service<const QuestsPlayerSettings> _settings;
    Service<const QuestsRemoteConfig> _document;
    Service<RewardChestMechanicController> _rewardChestController;
    Service<AnimationsManager> _animations;
    Service<InputController> _input;
    Service<AppAnalytics> _analytics;

    WeeklyQuestConfig _config;
    WeeklyProgress _shown;
    Ref<ScrollView> _list;
    Ref<ProgressBar> _bar;
    Ref<WeeklyQuestChestView> _firstStepChestView;
    Ref<WeeklyQuestChestView> _fullStepChestView;
    Ref<TimerView> _timerView;
    Ref<Node> _timerPanel;
    Ref<Node> _completeText;
};
