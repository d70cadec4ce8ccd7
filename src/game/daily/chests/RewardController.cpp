#include "game/daily/chests/RewardController.h"

#include "base/dates/DateTime.h"
#include "game/daily/calendar/CalendarModel.h"
#include "game/daily/chests/CollectionInfoDisplayer.h"
#include "game/daily/chests/RewardAnimator.h"
#include "game/daily/chests/RewardClaimer.h"
#include "game/daily/chests/RewardInfoDisplayer.h"
#include "game/daily/chests/RewardTargetAnimator.h"
#include "game/daily/chests/RewardTargetController.h"
#include "game/daily/chests/RewardView.h"
#include "game/daily/DailyLevelPlayerSettings.h"

RewardController& RewardController::Build(Node& parent, const Place& place, const MonthGoodsTargets& goodsTargets)
{
    RewardView& view = RewardView::Build(parent, place, goodsTargets);
    Node& node = view.GetNode();
    auto& rewardInfo = RewardInfoDisplayer::Build(node);
    auto& collectionInfo = node.Add<CollectionInfoDisplayer>();
    node.Add<RewardAnimator>(goodsTargets);
    for (const auto& target : view.Targets())
    {
        target->OnChestClick.Add(&rewardInfo, &RewardInfoDisplayer::ShowRewardsInfo);
        target->OnCollectionItemClick.Add(
            &collectionInfo, [](CollectionInfoDisplayer& self, RewardTargetController* tapped)
            { self.ShowCollectionItemInfo(*tapped, {}); });
    }
    return node.Add<RewardController>();
}

void RewardController::Construct()
{
    _model->OnMonthSelected.Add(this, &RewardController::Setup);
}

void RewardController::Setup(const CalendarData* data)
{
    RewardView& view = *Find<RewardView>();
    const DateTime month = data->SelectedMonth;
    const std::vector<int> values = _calculator->CalculateTargetValues(month);
    RewardTargetController* targetToUnlock = nullptr;
    for (size_t i = 0; const auto& target : view.Targets())
    {
        const auto goods = _claimer->TryClaimRewards(target->ChestId(), int(i), values.at(i), month);
        if (goods)
            targetToUnlock = target.Get();
        target->Setup(_settings->GetMonthInfo(month.Year(), month.Month()).DailyLevelRewardInfos.at(i++), goods);
    }
    view.Setup(data->MonthInfo.GetStarsCount(), values);
    Find<RewardAnimator>()->Setup(targetToUnlock);
}
