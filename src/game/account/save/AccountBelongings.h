#pragma once

#include "game/store/purchases/PurchasesPlayerSettings.h"
#include "game/teams/TeamsPlayerSettings.h"
#include "game/tournament/TournamentPlayerSettings.h"

class Container;
struct FirestoreGameStateDocument;

// What belongs to the account, whichever of two games is kept: purchased goods, the team and the place in the
// tournament. Must be created before a copy is taken, because it remembers what this game had.
class AccountBelongings
{
public:
    // If this game belongs to another account, its team, tournament place and saved purchases stay with that account.
    AccountBelongings(Container& services, bool isOtherAccount);

    // Gives the kept game what only the other one had. Returns whether the account needs a save afterwards.
    bool MergeCopy(const FirestoreGameStateDocument& copy, bool isCopyTaken) const;

private:
    TeamSnapshot NewestTeam(const std::optional<TeamSnapshot>& copy) const;
    bool CreditMissingPurchases(const PurchasesSnapshot& kept, const PurchasesSnapshot& dropped) const;

    Container& _services;
    const bool _isOtherAccount;
    const TeamSnapshot _team;
    const TournamentSnapshot _tournament;
    const PurchasesSnapshot _purchases;
    // The purchases that the player keeps when this game is dropped.
    const PurchasesSnapshot _purchasesToKeep;
};
