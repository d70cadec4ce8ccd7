#pragma once

#include "engine/tweens/Tween.h"

class AppAnalytics;
class CalendarRewardRemoteConfig;
class Chip;
class ProgressBar;
class RewardChestMechanicController;

// A target of the month: its chest, and after how many days it comes.
class CalendarMonthProgressElementView : public Component
{
public:
    static CalendarMonthProgressElementView& Build(Node& parent);

    void Setup(int days, bool isOpened, const std::string& chestId);

private:
    Ref<Image> _chest;
    Ref<Chip> _days;
    Ref<Node> _doneMark;
};

// The bar of the month above the days, with a chest at each target.
class CalendarMonthProgressController : public Component
{
public:
    static CalendarMonthProgressController& Build(Node& parent, const Place& place);

    // Each target has an equal share of the bar.
    static float CalculateProgressValue(int day, const std::vector<int>& targets);

    void Setup(int currentProgress, std::vector<int> targets);
    // Moves the bar forward by one day.
    Tween AnimateProgress();
    // Shows the new day as counted and gives the target's chest. The callback follows when the player has closed the
    // chest, or at once if there is none.
    void CollectChest(std::optional<int> target, const Callback<>& onDone);

private:
    void UpdateDayPoints(int progress);

    Service<RewardChestMechanicController> _chests;
    Service<const CalendarRewardRemoteConfig> _config;
    Service<AppAnalytics> _analytics;

    Ref<ProgressBar> _bar;
    Ref<Chip> _count;
    std::vector<Ref<CalendarMonthProgressElementView>> _elements;
    std::vector<int> _targets;
    int _currentDay = 0;
};
