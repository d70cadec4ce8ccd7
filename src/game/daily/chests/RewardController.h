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
    // The panel that looks into a chest comes last in the parent: add this after what it may cover.
    static RewardController& Build(Node& parent, const Place& place, const MonthGoodsTargets& goodsTargets);
    void Construct(
        CalendarModel& model, const RewardTargetsCalculator& calculator, RewardClaimer& claimer,
        DailyLevelPlayerSettings& settings);

    void Setup(const CalendarData* data);

private:
    CalendarModel* _model = nullptr;
    const RewardTargetsCalculator* _calculator = nullptr;
    RewardClaimer* _claimer = nullptr;
    DailyLevelPlayerSettings* _settings = nullptr;
};
