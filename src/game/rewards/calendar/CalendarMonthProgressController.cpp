#include "game/rewards/calendar/CalendarMonthProgressController.h"

#include "game/analytics/AppAnalytics.h"
#include "game/rewards/calendar/CalendarRewardRemoteConfig.h"
#include "game/rewards/chests/RewardChestMechanicController.h"
#include "kit/widgets/panels/Chips.h"
#include "kit/widgets/progress/Bars.h"

CalendarMonthProgressElementView& CalendarMonthProgressElementView::Build(Node& parent)
{
    Node& node = parent.AddNode("Target", Place::Center({104, 104}, {0, 10}));
    auto& view = node.Add<CalendarMonthProgressElementView>();
    view._chest = AddImage(node, Place::Fill(), "");
    view._days = AddChip(node, Place::Bottom({}, -44), ChipKind::White, "");
    view._doneMark = AddImage(node, Place::TopRight({48, 48}, -8, 0), "map/node-done").GetNode();
    return view;
}

void CalendarMonthProgressElementView::Setup(int days, bool isOpened, const std::string& chestId)
{
    _chest->SetPicture(ChestLookOf(chestId).Picture(isOpened));
    _days->SetText(std::to_string(days));
    _days->SetKind(isOpened ? ChipKind::Kelp : ChipKind::White);
    _doneMark->SetActive(isOpened);
}

CalendarMonthProgressController& CalendarMonthProgressController::Build(Node& parent, const Place& place)
{
    Node& node = parent.AddNode("Month", place);
    auto& month = node.Add<CalendarMonthProgressController>();
    month._bar = AddProgressBar(node, Place::Left({place.SizeDelta.X - 108, 36}, 56), BarKind::Sun);
    for (size_t i = 0; i < CalendarRewardConfig::MaxTargets; ++i)
        month._elements.emplace_back(CalendarMonthProgressElementView::Build(month._bar->GetNode()));

    Node& start = AddImage(node, Place::Left({88, 88}, 0, 6), "icons/calendar").GetNode();
    month._count = AddChip(start, Place::Bottom({}, -48), ChipKind::Sun, "");
    month._count->GetNode().SetName("Count");
    return month;
}

float CalendarMonthProgressController::CalculateProgressValue(int day, const std::vector<int>& targets)
{
    float sum = 0;
    int previous = 0;
    for (const int target : targets)
    {
        const float share = 1.f / float(targets.size());
        if (day < target)
            return sum + share * float(day - previous) / float(target - previous);
        sum += share;
        previous = target;
    }
    return sum;
}

void CalendarMonthProgressController::Setup(int currentProgress, std::vector<int> targets)
{
    _currentDay = currentProgress;
    _targets = std::move(targets);
    _targets.resize(std::min(_targets.size(), _elements.size()));
    GetNode().SetActive(!_targets.empty());
    _bar->SetValue(CalculateProgressValue(_currentDay, _targets));
    UpdateDayPoints(_currentDay);
}

void CalendarMonthProgressController::UpdateDayPoints(int progress)
{
    const std::vector<RewardChestConfig>& chests = _config->GetConfigData().CalendarLongProgressesRewards;
    _count->SetText(std::to_string(progress));
    for (size_t i = 0; i < _elements.size(); ++i)
    {
        Node& node = _elements[i]->GetNode();
        node.SetActive(i < _targets.size());
        if (!node.IsActive())
            continue;
        const Vec2 anchor{float(i + 1) / float(_targets.size()), 0.5f};
        node.SetAnchors(anchor, anchor);
        _elements[i]->Setup(_targets[i], progress >= _targets[i], i < chests.size() ? chests[i].ChestId : "");
    }
}

Tween CalendarMonthProgressController::AnimateProgress()
{
    return _bar->AnimateTo(CalculateProgressValue(_currentDay + 1, _targets), 0.5f);
}

void CalendarMonthProgressController::CollectChest(std::optional<int> target, const Callback<>& onDone)
{
    UpdateDayPoints(_currentDay + 1);
    const std::vector<RewardChestConfig>& chests = _config->GetConfigData().CalendarLongProgressesRewards;
    if (!target || size_t(*target) >= chests.size())
        return onDone();

    const size_t index = size_t(*target);
    _analytics->TrackCalendarProgressbarRewardCollectedEvent(*target + 1);
    if (index + 1 >= _targets.size())
        _analytics->TrackCalendarProgressbarRewardAllCollectedEvent();

    RewardScreenController& screen = _chests->GetRewardScreen<ChestFullSpriteContentScreenView>(
        _chests->CreateChest(chests[index]), CurrencySourceType::Meta, RewardedPlacements::CalendarReward);
    screen.OnHide.Add(onDone);
    screen.ShowScreen(
        _elements[std::min(index, _elements.size() - 1)]->GetNode().WorldCenter(), CurrencySourceType::DailyBonus,
        CurrencyMonetizationType::Free, true);
}
