#pragma once

#include "game/events/contest/FakeContestMemberData.h"

class Random;

// The rules of the race, without saved data or clocks.
namespace ContestRules
{
using Members = std::vector<FakeContestMemberData>;

// The type of each member, indexed by id; None for the player. At least one rival is Active.
std::vector<BotType> GenerateBots(int playerId, Random& random);

// The time until the bot scores again, at least one minute.
TimeSpan GetNextActionInterval(const FakeContestMemberData& bot, const BotConfig& config, Random& random);
// Plays one action of the bot and plans the next. The boost multiplies the points.
void AddScore(FakeContestMemberData& bot, const BotConfig& config, float boost, Random& random);
// Plays all actions that are due by now and before the end, each timed from the previous one.
void CatchUp(
    FakeContestMemberData& bot, const BotConfig& config, float boost, DateTime now, DateTime end, Random& random);

// Those with the same score share the better place.
int PlaceOf(const Members& members, int id);
// The only member with the highest score. Empty while that score is shared or 0.
std::optional<int> FindLeader(const Members& members);
// The rival that wins when several share the highest score at the end.
std::optional<int> FindTieBreaker(const Members& members);
int NextTier(int tier, int place, int playerTierAfterWin);

// The member's name in reports, such as "Member[0]_type:Afk".
std::string DescribeMember(std::string_view kind, int id, const FakeContestMemberData& member);
}
