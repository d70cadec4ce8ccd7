#pragma once

#include "engine/nodes/Component.h"

class CalendarModel;
class DailyLevelPlayerSettings;
class RewardClaimer;
class RewardTargetsCalculator;
struct CalendarData;
struct MonthGoodsTargets;

// Sets up the bar of stars for the month that is shown, and opens every chest that its stars have reached.
class RewardController : public Component
{
public:
    // Build it after everything that the preview of a chest may cover, because later nodes are drawn on top.
    static RewardController& Build(Node& parent, const Place& place, const MonthGoodsTargets& goodsTargets);
    void Construct();

    void Setup(const CalendarData* data);

private:
    Service<CalendarModel> _model;
    Service<const RewardTargetsCalculator> _calculator;
    Service<RewardClaimer> _claimer;
    Service<DailyLevelPlayerSettings> _settings;
};
