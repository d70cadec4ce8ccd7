#include "game/events/contest/ContestRules.h"

#include "base/math/Arithmetic.h"
#include "base/random/Random.h"
#include "base/text/Format.h"

namespace
{
// Keep sums and dates in range, whatever a document says.
constexpr int HighestContestNumber = 1'000'000;

int RandomBetween(const MinMaxRangeInt& range, Random& random)
{
    return random.Range(range.Min, range.Max + 1);
}

template <class T>
T ValueForTurn(const std::vector<T>& values, int turn, T afterwards)
{
    return size_t(turn) < values.size() ? values[size_t(turn)] : afterwards;
}

int HighestScore(const ContestRules::Members& members)
{
    return std::ranges::max(members, {}, &FakeContestMemberData::Score).Score;
}
}

std::vector<BotType> ContestRules::GenerateBots(int playerId, Random& random)
{
    constexpr BotType kinds[]{BotType::Afk, BotType::Sleepy, BotType::Active};
    std::vector<BotType> types(ContestMembersCount, BotType::None);
    std::vector<int> remaining;
    for (int id = 0; id < ContestMembersCount; ++id)
        if (id != playerId)
            remaining.push_back(id);

    for (bool isFirst = true; !remaining.empty(); isFirst = false)
    {
        const BotType type = isFirst ? BotType::Active : kinds[random.Range(0, int(std::size(kinds)))];
        const auto chosen = remaining.begin() + random.Range(0, int(remaining.size()));
        types[size_t(*chosen)] = type;
        remaining.erase(chosen);
    }
    return types;
}

TimeSpan ContestRules::GetNextActionInterval(const FakeContestMemberData& bot, const BotConfig& config, Random& random)
{
    const float factor = ValueForTurn(config.ActionTimeTurnFactorsArray, bot.TurnNumber, 1.f);
    const float minutes = factor * float(RandomBetween(config.ActionTimeMinutes, random));
    return TimeSpan::FromMinutes(std::clamp(minutes, 1.f, float(HighestContestNumber)));
}

void ContestRules::AddScore(FakeContestMemberData& bot, const BotConfig& config, float boost, Random& random)
{
    const float raw = boost * float(RandomBetween(config.ScorePerAction, random));
    const int gain = RoundToInt(std::clamp(raw, 0.f, float(HighestContestNumber)));
    const int64_t score =
        int64_t(bot.Score) + std::max(gain, ValueForTurn(config.MinScorePerActionArray, bot.TurnNumber, 0));
    bot.Score = int(std::min<int64_t>(score, HighestContestNumber));
    ++bot.TurnNumber;
    bot.NextActionTime = bot.NextActionTime + GetNextActionInterval(bot, config, random);
}

void ContestRules::CatchUp(
    FakeContestMemberData& bot, const BotConfig& config, float boost, DateTime now, DateTime end, Random& random)
{
    if (bot.NextActionTime == DateTime())
        bot.NextActionTime = now + GetNextActionInterval(bot, config, random);
    while (bot.NextActionTime <= now && bot.NextActionTime < end)
        AddScore(bot, config, boost, random);
}

int ContestRules::PlaceOf(const Members& members, int id)
{
    const int score = members.at(size_t(id)).Score;
    return 1 + int(std::ranges::count_if(members, [&](const auto& other) { return other.Score > score; }));
}

std::optional<int> ContestRules::FindLeader(const Members& members)
{
    const int highest = HighestScore(members);
    if (highest <= 0 || std::ranges::count(members, highest, &FakeContestMemberData::Score) > 1)
        return {};
    return int(std::ranges::find(members, highest, &FakeContestMemberData::Score) - members.begin());
}

std::optional<int> ContestRules::FindTieBreaker(const Members& members)
{
    const int highest = HighestScore(members);
    if (std::ranges::count(members, highest, &FakeContestMemberData::Score) < 2)
        return {};
    for (size_t id = 0; id < members.size(); ++id)
        if (members[id].Score == highest && members[id].MemberType() == RegattaMemberType::Bot)
            return int(id);
    return {};
}

int ContestRules::NextTier(int tier, int place, int playerTierAfterWin)
{
    if (playerTierAfterWin != -1 && tier < 0)
        return playerTierAfterWin;
    return std::clamp(tier, -HighestContestNumber, HighestContestNumber) + (place == 1 ? 1 : -1);
}

std::string ContestRules::DescribeMember(std::string_view kind, int id, const FakeContestMemberData& member)
{
    return Format("{0}[{1}]_type:{2}", std::string(kind), id, EnumName(member.BotType));
}
