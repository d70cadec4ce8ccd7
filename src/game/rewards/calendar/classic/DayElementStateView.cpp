#include "game/rewards/calendar/classic/DayElementStateView.h"

#include "engine/controls/ClickArea.h"
#include "game/rewards/calendar/CalendarLooks.h"
#include "kit/effects/SelfStartingAnimations.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/panels/Chips.h"

DayElementStateView& DayElementStateView::Build(Node& week, int day)
{
    Node& tile = CalendarTile::Build(week, day).GetNode();
    auto& view = tile.Add<DayElementStateView>();
    tile.Add<ClickArea>().OnClick.Add(&view, [day](DayElementStateView& self) { self.OnClick(day); });

    view._eventIcon = AddImage(tile, Place::TopLeft({64, 64}, -8, -8), "icons/hint-starfish").GetNode();
    view._lockIcon = AddImage(tile, Place::TopRight({56, 56}, -8, -8), "map/lock-mark").GetNode();
    view._lockIcon->Add<TwitchAnimation>(20.f, 0.08f);
    view._actionTitle = AddChip(tile, Place::Bottom({}, -30), ChipKind::Kelp, "");
    return view;
}

GoodsMap DayElementStateView::ShownGoods(const CalendarDayRewardConfig& reward) const
{
    if (const int* coins = reward.Rewards.Find(ContainerItemType::Coins))
        return {{ContainerItemType::Coins, *coins}};
    if (Tile().Day() == CalendarRewardConfig::RewardLastDayNumber || reward.Rewards.IsEmpty())
        return reward.Rewards;
    return {*reward.Rewards.begin()};
}

void DayElementStateView::Setup(const CalendarDayRewardConfig& reward)
{
    Tile().SetTitle({"CalendarReward.Day", Tile().Day()});
    Tile().Items().Setup(ShownGoods(reward));
    _eventIcon->SetActive(reward.EventType != RewardEventType::None);
}

void DayElementStateView::UpdateState(DayElementState state)
{
    using enum DayElementState;
    CalendarTile& tile = Tile();
    const bool isAhead = state == Lock || state == NextDay;

    Color background = isAhead ? Colors::TileClosed : state == Collectable ? Colors::TileToday : Colors::TileDone;
    if (_eventIcon->IsActive())
        background = isAhead ? Colors::TileEvent : Colors::TileOf(Colors::Violet);
    tile.SetLook(background, isAhead ? Colors::InkSoft : Colors::Ink, state == Collectable);
    tile.SetDone(state == Collected);

    tile.SetWrapped(state == Lock);
    for (ElementItemView* item : tile.Items().Shown())
        item->SetGrey(state == NextDay);
    _lockIcon->SetActive(isAhead);
    ShowActionTitle(state);
}

void DayElementStateView::ShowActionTitle(DayElementState state)
{
    const bool isToday = state == DayElementState::Collectable;
    _actionTitle->GetNode().SetActive(isToday || state == DayElementState::NextDay);
    _actionTitle->SetKind(isToday ? ChipKind::Kelp : ChipKind::White);
    _actionTitle->SetText(isToday ? "Dictionary.Progress.Take" : "CalendarReward.Dialog.Element.Tomorrow");
}

Sequence DayElementStateView::GetCollectAnimation(const Tween& rewardFlight)
{
    const auto showTaken = [](DayElementStateView& self)
    {
        self.UpdateState(DayElementState::Collected);
        self._actionTitle->GetNode().SetOpacity(1);
    };
    Sequence collecting;
    return collecting.Append(Tween::Fade(_actionTitle, 0, CalendarRewardAnimationConfig::ActionTitleAlphaDuration))
        .Append(rewardFlight)
        .AppendCallback(this, showTaken)
        .Append(Tile().GetCollectAnimation());
}

Sequence DayElementStateView::GetUnlockAnimation()
{
    using namespace CalendarRewardAnimationConfig;
    _actionTitle->GetNode().SetOpacity(0);
    Sequence unlocking;
    return unlocking.Append(Tween::Fade(_lockIcon, 0, LockIconAlphaDuration))
        .Append(Tile().GetUnlockAnimation(
            {this, [](DayElementStateView& self) { self.UpdateState(DayElementState::NextDay); }}))
        .Append(Tween::Fade(_lockIcon, 1, LockIconAlphaDuration))
        .Join(Tween::Fade(_actionTitle, 1, ActionTitleAlphaDuration));
}

Sequence DayElementStateView::GetIncreaseRewardAnimation(const CalendarDayRewardConfig& reward)
{
    const GoodsMap goods = ShownGoods(reward);
    Sequence growing;
    for (auto entry = goods.begin(); ElementItemView * item : Tile().Items().Shown())
        growing.Join(item->PlayBonusAnimation((entry++)->second));
    return growing;
}

void DayElementStateView::PlayLockAnimation()
{
    _sounds->PlaySound(AudioName::ButtonCommon);
    _lockIcon->Find<TwitchAnimation>()->Play();
}
