#pragma once

#include "game/events/contest/FakeContestMemberData.h"

class Random;

// The race itself, without saved data or clocks.
namespace ContestRules
{
using Members = std::vector<FakeContestMemberData>;

// What each boat is, in the order of their ids. At least one rival is an active one.
std::vector<BotType> GenerateBots(int playerId, Random& random);

// Until the bot scores for the next time: at least a minute.
TimeSpan GetNextActionInterval(const FakeContestMemberData& bot, const BotConfig& config, Random& random);
// One action. The boost multiplies what it brings.
void AddScore(FakeContestMemberData& bot, const BotConfig& config, float boost, Random& random);
// All actions that are due until now and before the end, each timed from the one before.
void CatchUp(
    FakeContestMemberData& bot, const BotConfig& config, float boost, DateTime now, DateTime end, Random& random);

// Those with the same score share the better place.
int PlaceOf(const Members& members, int id);
// The member that alone has the highest score, unless that is 0.
std::optional<int> FindLeader(const Members& members);
// The rival that wins when several share the highest score at the end.
std::optional<int> FindTieBreaker(const Members& members);
int NextTier(int tier, int place, int playerTierAfterWin);

// For reports: "Member[0]_type:Afk" and its score.
std::string DescribeMember(std::string_view kind, int id, const FakeContestMemberData& member);
}
