#pragma once

#include "game/store/purchases/PurchasesPlayerSettings.h"
#include "game/teams/TeamsPlayerSettings.h"
#include "game/tournament/TournamentPlayerSettings.h"

class Container;
struct FirestoreGameStateDocument;

// What belongs to the account, whichever of two games goes on: the goods that were paid for, the team and the place in
// the tournament. Made before a copy is taken, because it remembers what this game has.
class AccountBelongings
{
public:
    // Another account's team, place and saved purchases stay there.
    AccountBelongings(Container& services, bool isOtherAccount);

    // Gives the game that goes on what only the other one had. True when the account has to hear of it.
    bool Unite(const FirestoreGameStateDocument& copy, bool isCopyTaken) const;

private:
    TeamSnapshot NewestTeam(const std::optional<TeamSnapshot>& copy) const;
    bool Credit(const PurchasesSnapshot& kept, const PurchasesSnapshot& dropped) const;

    Container& _services;
    const bool _isOtherAccount;
    const TeamSnapshot _team;
    const TournamentSnapshot _tournament;
    const PurchasesSnapshot _purchases;
    // Those that follow the player when this game is dropped.
    const PurchasesSnapshot _claims;
};
