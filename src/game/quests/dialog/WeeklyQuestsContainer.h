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

// How far the week has come: every reward of a quest counts one towards the first chest, then towards the second.
struct WeeklyProgress
{
    QuestStateType State = QuestStateType::InProgress;
    int Progress = 0;
    int Step = 0;

    bool IsFirstStepPassed() const { return Step > 0 || State != QuestStateType::InProgress; }
    bool IsFullStepPassed() const { return Step > 0 && State != QuestStateType::InProgress; }
    // Of the bar; each chest has a half.
    float GetProgress(const WeeklyQuestConfig& config) const;
};

// The bar with the two chests of the week. It hands out a chest that is full.
class WeeklyQuestsContainer : public Component
{
public:
    static WeeklyQuestsContainer& Build(ScrollView& list);

    // It is not seen before the daily quests open.
    void SetupContainer();
    void ResetContainer();
    // After the flight of a reward that has counted.
    void PlayProgressAnimation();
    // Goes to a chest that waits, and opens it.
    void UpdateWeeklyRewardStatus();

private:
    WeeklyProgress Stored() const;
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
