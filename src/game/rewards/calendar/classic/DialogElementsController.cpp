#include "game/rewards/calendar/classic/DialogElementsController.h"

#include "game/rewards/calendar/CalendarRewardPlayerSettings.h"
#include "game/rewards/inventory/GoodsFlight.h"
#include "game/rewards/inventory/InventoryButtonView.h"
#include "kit/effects/Sparks.h"
#include "kit/player/coins/CoinCountView.h"
#include "kit/sound/SoundManager.h"
#include "kit/widgets/Shapes.h"

#include <algorithm>

DialogElementsController& DialogElementsController::Build(Node& parent, const Place& place, GoodsCounters counters)
{
    Node& week = parent.AddNode("Week", place);
    auto& elements = week.Add<DialogElementsController>();
    elements._counters = std::move(counters);

    // The last day is built first, so that the label at a card's lower edge is drawn above the next row.
    for (int day = CalendarRewardConfig::RewardLastDayNumber; day >= 1; --day)
    {
        auto& card = DayElementStateView::Build(week, day);
        card.OnClick.Add(&elements, &DialogElementsController::OnItemClick);
        elements._cards.emplace(elements._cards.begin(), card);
    }

    const Place line = Place::BottomRow(112, -144, 24, 24);
    elements._videoText = AddParagraph(week, line, "", Colors::Violet);
    elements._actionText = AddParagraph(week, line, "CalendarReward.Dialog.ComeBack", Colors::InkSoft);
    return elements;
}

void DialogElementsController::UpdateElements()
{
    const std::vector<int> videoDays = _calendar->RewardVideoDays;
    const int multiplier = _calendar->BonusMultiplier;
    bool hasCoins = false;
    bool hasItems = false;
    for (const auto& card : _cards)
    {
        const int day = card->Tile().Day();
        const CalendarDayRewardConfig reward = _calendar->DayReward(day);
        card->Setup(reward.Times(std::ranges::count(videoDays, day) > 0 ? multiplier : 1));
        card->UpdateState(StateOf(day));
        for (const auto& [kind, amount] : reward.Rewards)
            (kind == ContainerItemType::Coins ? hasCoins : hasItems) = true;
    }
    _counters.Coins->GetNode().SetActive(hasCoins);
    _counters.Bag->GetNode().SetActive(hasItems);

    const bool isTaken = _calendar->IsCollectToday;
    SetText(*_videoText, {"CalendarReward.Dialog.ExtraReward", "×" + std::to_string(multiplier)});
    _videoText->GetNode().SetOpacity(isTaken ? 0 : 1);
    _actionText->GetNode().SetOpacity(isTaken ? 1 : 0);
}

DayElementState DialogElementsController::StateOf(int day) const
{
    const int today = _calendar->CurrentDay();
    const bool isTaken = _calendar->IsCollectToday;
    if (day < today || (day == today && isTaken))
        return DayElementState::Collected;
    if (day == today && _calendar->IsUnlock)
        return DayElementState::Collectable;
    return day == today + 1 && isTaken ? DayElementState::NextDay : DayElementState::Lock;
}

void DialogElementsController::OnItemClick(int day)
{
    if (day == _calendar->CurrentDay())
        OnCollectableItemClick();
    else
        _cards[size_t(day - 1)]->PlayLockAnimation();
}

Sequence DialogElementsController::CollectCurrentReward(int multiplier)
{
    constexpr float fadeSeconds = 0.3f;
    const size_t today = size_t(_calendar->CurrentDay());
    const CalendarDayRewardConfig reward = _calendar->DayReward(int(today)).Times(multiplier);
    DayElementStateView& card = *_cards[today - 1];

    Sequence sequence;
    sequence.Append(Tween::Fade(_videoText, 0, fadeSeconds));
    if (multiplier > 1)
        sequence
            .AppendCallback(
                _sounds.Get(), [](SoundManager& sounds) { sounds.PlaySound(AudioName::CalendarExtraModificator); })
            .Append(card.GetIncreaseRewardAnimation(reward));
    sequence.Append(card.GetCollectAnimation(GetRewardAnimation(card.GetNode().WorldCenter(), reward)));
    if (today < _cards.size())
        sequence.Append(_cards[today]->GetUnlockAnimation());
    return sequence.Append(Tween::Fade(_actionText, 1, fadeSeconds));
}

Sequence DialogElementsController::GetRewardAnimation(Vec2 from, const CalendarDayRewardConfig& reward)
{
    // If the day brings coins, its card shows no other goods, so none fly.
    const bool hasCoins = reward.Rewards.Contains(ContainerItemType::Coins);
    const GoodsFlight flight{.CoinsSpread = {0.5f, 0.5f}, .CoinsPerIcon = 3, .ItemSpacing = 1};

    Sequence sequence;
    sequence
        .AppendCallback(_sounds.Get(), [](SoundManager& sounds) { sounds.PlaySound(AudioName::CalendarTakeReward); })
        .Append(
            FlyGoods(reward.Rewards, from, _counters.Coins.Get(), hasCoins ? nullptr : _counters.Bag.Get(), flight));
    if (reward.EventType == RewardEventType::StarDay)
        sequence.InsertCallback(
            0.3, this, [from](DialogElementsController& self)
            { self._effects->GetFromPool<DailyMechanicCollectEffect>(from, self.GetNode()); });
    return sequence;
}
