#include "game/rewards/calendar/CalendarNewDialogView.h"

#include "game/rewards/calendar/CalendarRewardPlayerSettings.h"
#include "game/rewards/inventory/GoodsFlight.h"
#include "game/rewards/inventory/InventoryButtonView.h"
#include "kit/player/coins/CoinCountView.h"
#include "kit/widgets/Shapes.h"

#include <array>

namespace
{
struct CalendarDayColors
{
    Color BackgroundColor;
    Color TextColor;
};

// In the order of CalendarDayState.
constexpr std::array<CalendarDayColors, 3> DayColors{{
    {Colors::TileClosed, Colors::InkSoft},
    {Colors::TileToday, Colors::Ink},
    {Colors::TileDone, Colors::Ink},
}};
}

CalendarDayElementView& CalendarDayElementView::Build(Node& week, int day)
{
    Node& tile = CalendarTile::Build(week, day).GetNode();
    return tile.Add<CalendarDayElementView>();
}

void CalendarDayElementView::SetupView(const GoodsMap& rewards, CalendarDayState state)
{
    Tile().Items().Setup(rewards);
    for (auto reward = rewards.begin(); ElementItemView * item : Tile().Items().Shown())
        item->SetAmountVisible((reward++)->second > 1);
    SetupColors(state);
}

void CalendarDayElementView::SetupColors(CalendarDayState state)
{
    CalendarTile& tile = Tile();
    const bool isClosed = state == CalendarDayState::Closed;
    const bool isClosedLastDay = isClosed && tile.Day() == CalendarRewardConfig::RewardLastDayNumber;
    const CalendarDayColors& colors = DayColors.at(size_t(state));

    tile.SetWrapped(isClosed);
    tile.SetTitle({"CalendarReward.Day", tile.Day()});
    tile.SetLook(
        isClosedLastDay ? Colors::TileEvent : colors.BackgroundColor, colors.TextColor,
        state == CalendarDayState::Opened);
    tile.SetDone(state == CalendarDayState::Completed);
}

CalendarNewDialogView& CalendarNewDialogView::Build(Node& parent, const Place& place)
{
    Node& week = parent.AddNode("Week", place);
    auto& view = week.Add<CalendarNewDialogView>();
    for (int day = 1; day <= CalendarRewardConfig::RewardLastDayNumber; ++day)
        view._days.emplace_back(CalendarDayElementView::Build(week, day));
    return view;
}

void CalendarNewDialogView::Setup(const CalendarRewardPlayerSettings& calendar)
{
    const int today = calendar.CurrentDay();
    for (const auto& view : _days)
    {
        const int day = view->Tile().Day();
        view->SetupView(
            calendar.DayReward(day).Rewards, day <= today ? CalendarDayState::Completed : CalendarDayState::Closed);
    }

    _current = _days[size_t(today - 1)];
    _next = size_t(today) < _days.size() ? _days[size_t(today)] : nullptr;
    _reward = calendar.DayReward(today).Rewards;
    if (calendar.IsCollectToday)
        return;
    _current->SetupColors(CalendarDayState::Opened);
    _current->Tile().SetTitle("CalendarReward.Today");
}

Sequence CalendarNewDialogView::AnimateSwitchDay(const GoodsCounters& counters)
{
    constexpr float interval = 0.3f;
    const Vec2 from = _current->Tile().Items().GetNode().WorldCenter();

    Sequence sequence;
    for (float time = 0; const auto& entry : _reward)
    {
        sequence.Insert(time, FlyGoods({entry}, from, counters.Coins.Get(), counters.Bag.Get()));
        time += interval;
    }
    sequence
        .AppendCallback(
            _current.Get(), [](CalendarDayElementView& day) { day.SetupColors(CalendarDayState::Completed); })
        .Append(_current->Tile().GetCollectAnimation());
    if (!_next)
        return sequence;

    const auto open = [](CalendarDayElementView& day)
    {
        day.SetupColors(CalendarDayState::Opened);
        day.Tile().SetTitle("CalendarReward.Dialog.Element.Tomorrow");
    };
    return sequence.Append(_next->Tile().GetUnlockAnimation({_next.Get(), open}));
}
