#include "game/daily/chests/RewardTargetController.h"

#include "engine/controls/Button.h"
#include "game/daily/chests/RewardTargetView.h"
#include "game/daily/chests/RuvuvovodConfig.h"

RewardTargetController& RewardTargetController::Build(
    Node& parent, const Place& place, int index, const MonthGoodsTargets& targets)
{
    const MonthChest& chest = MonthChests.at(size_t(index));
    Node& node = RewardTargetView::Build(parent, place, chest.Picture).GetNode();
    node.SetName("MonthChest" + std::to_string(index + 1));
    node.Add<RewardTargetAnimator>(targets);
    auto& target = node.Add<RewardTargetController>();
    target._chestId = chest.Id;
    node.Add<Button>().OnClick.Add(&target, &RewardTargetController::OnClick);
    return target;
}

RewardTargetView& RewardTargetController::View() const
{
    return *Find<RewardTargetView>();
}

void RewardTargetController::Setup(const DailyLevelRewardInfo& info, std::optional<GoodsMap> rewards)
{
    _info = info;
    _rewards = std::move(rewards);
    ShowState();
}

Task<> RewardTargetController::Unlock()
{
    if (_rewards)
        co_await Find<RewardTargetAnimator>()->PlayUnlockAnimation(*_rewards, CollectionItemId());
}

void RewardTargetController::Lock()
{
    View().Lock();
}

void RewardTargetController::ShowState()
{
    View().Setup(_info);
}
