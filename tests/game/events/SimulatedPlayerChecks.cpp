#include "game/events/contest/FakeContestEventController.h"
#include "game/events/machine/running/EventMachineEventsProvider.h"
#include "game/events/marathon/MarathonEventController.h"
#include "game/events/SimulatedPlayer.h"
#include "game/events/trading/CustomEventEventController.h"
#include "game/rewards/inventory/InventoryController.h"
#include "kit/player/PlayerSettings.h"
#include "kit/time/MyDtTime.h"

#include <gtest/gtest.h>

void SimulatedPlayer::ExpectPrize(const std::string& prize, ContainerItemType kind, int least, int most)
{
    if (!_expectedPrizes.insert(prize).second)
        return;
    _due[kind].first += least;
    _due[kind].second += most;
}

void SimulatedPlayer::ExpectPrize(const std::string& prize, const RewardChestConfig& chest)
{
    for (int index = 0; const RewardSlot& slot : chest.Reward)
        if (const auto& [kind, amounts] = *slot.SlotConfig.begin(); slot.Type == RewardSlotType::Main)
            ExpectPrize(Format("{0} {1}", prize, ++index), kind, std::ranges::min(amounts), std::ranges::max(amounts));
}

std::map<ContainerItemType, int> SimulatedPlayer::OwnedGoods() const
{
    using enum ContainerItemType;
    std::map<ContainerItemType, int> all{{Coins, Get<PlayerSettings>().CoinsCount}};
    for (const ContainerItemType kind : {Hint_1, Hint_2, Hint_3, Hint_4, Spins})
        all[kind] = Get<InventoryController>().GetItemAmount(InventoryController::ConvertFromContainerItemType(kind));
    return all;
}

int SimulatedPlayer::EarnedCoins() const
{
    using enum ContainerItemType;
    int sum = 0;
    for (const auto& [kind, price] : {std::pair{Coins, 1}, {Hint_1, 35}, {Hint_2, 70}, {Hint_3, 100}})
        sum += price * (_last.at(kind) - _first.at(kind));
    return sum;
}

void SimulatedPlayer::CheckPrizes()
{
    for (const auto& [kind, amount] : OwnedGoods())
    {
        const int gain = amount - std::exchange(_last[kind], amount);
        const auto [least, most] = std::exchange(_due[kind], {});
        EXPECT_TRUE(least <= gain && gain <= most) << gain << " " << EnumName(kind) << " for " << least << "-" << most;
    }
}

size_t SimulatedPlayer::CountRunningEvents() const
{
    return Get<EventMachineEventsProvider>().GetActiveEvents().size();
}

void SimulatedPlayer::CheckEvents()
{
    const auto& events = Get<EventMachineEventsProvider>();
    EXPECT_LE(
        std::ranges::count(events.GetActiveEvents(), EventMachineEventType::Cyclical, &EventMachineEvent::EventType),
        1);
    for (const EventRecord& event : events.GetActiveEvents())
        EXPECT_GT(event->EndTime().AddHours(0.01), Get<MyDtTime>().Now())
            << EnumName(event->EventMechanicType) << " stays on";

    // An event that is over must not leave anything behind.
    const auto& marathon = Get<MarathonEventController>();
    if (!events.HasActiveEvent(marathon.Type()))
        EXPECT_TRUE(marathon.CurrentScore() == 0 && marathon.ElementsModel().empty() && !marathon.IsInitialized());
    const auto& trading = Get<CustomEventEventController>();
    const bool isTrading = events.HasActiveEvent(trading.Type());
    EXPECT_TRUE(isTrading || (trading.TradesRepository().TradeOffers().empty() && !trading.IsAccepted()));
    for (const auto& [tier, count] : trading.Inventory().ItemsStored())
        EXPECT_TRUE(count == 0 || (count > 0 && isTrading)) << count;
    const auto& contest = Get<FakeContestEventController>();
    EXPECT_EQ(contest.IsEventStarted(), events.HasActiveEvent(contest.Type()));

    if (!contest.IsEventStarted() || !contest.IsExpired() || HasClockGoneBack)
        return;
    int rivals = -contest.GetPlayerScore();
    for (const FakeContestMemberData& member : contest.GetMembersData())
        rivals += member.Score;
    // One more point is allowed, because it may break a tie.
    EXPECT_LE(rivals - _rivalsAtEnd.value_or(rivals), 1) << "a rival has scored after the end";
    _rivalsAtEnd = _rivalsAtEnd.value_or(rivals);
}
