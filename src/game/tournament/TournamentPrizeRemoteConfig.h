#pragma once

#include "kit/config/documents/JsonConfig.h"
#include "kit/goods/GoodsChecks.h"

ENUM(LeagueType, Bronze = 0, Silver = 1, Gold = 2, Pearl = 3, Sapphire = 4, Ruby = 5, Emerald = 6, Diamond = 7)

ENUM(
    TournamentRewardType, FirstChest = 0, SecondChest = 1, ThirdChest = 2, FirstCoins = 3, SecondCoins = 4,
    ThirdCoins = 5)

struct TournamentPrizeParametersConfig
{
    float FirstCoinsFactor = 0;
    float SecondCoinsFactor = 0;

    void Fields(Archive& a)
    {
        a("FirstCoinsFactor", FirstCoinsFactor);
        a("SecondCoinsFactor", SecondCoinsFactor);
    }
};

// The goods of one prize.
using TournamentPrize = OrderedMap<ContainerItemType, int>;

// What the places of each league win.
struct TournamentPrizeConfig
{
    TournamentPrizeParametersConfig Parameters;
    OrderedMap<LeagueType, OrderedMap<TournamentRewardType, TournamentPrize>> Rewards;

    void Check() const
    {
        for (const LeagueType league : EnumValues<LeagueType>())
            for (const TournamentRewardType place : EnumValues<TournamentRewardType>())
            {
                const auto* prizes = Rewards.Find(league);
                const TournamentPrize* prize = prizes ? prizes->Find(place) : nullptr;
                RefuseIf(
                    !prize || !GivesSomething(*prize),
                    EnumName(place) + " of league " + EnumName(league) + " is empty");
            }
    }

    void Fields(Archive& a)
    {
        a("Parameters", Parameters);
        a("Rewards", Rewards);
    }
};

class TournamentPrizeRemoteConfig : public JsonConfig<TournamentPrizeConfig>
{
public:
    TournamentPrizeRemoteConfig() : JsonConfig("tournament_prize_config") {}
};
