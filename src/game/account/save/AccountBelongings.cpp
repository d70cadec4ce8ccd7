#include "game/account/save/AccountBelongings.h"

#include "base/container/Container.h"
#include "game/account/save/FirestoreGameStateDocument.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/rewards/inventory/InventoryController.h"
#include "game/store/purchases/GoodsIssuer.h"
#include "game/store/purchases/PurchaseAftermath.h"
#include "kit/player/PlayerSettings.h"

AccountBelongings::AccountBelongings(Container& services, bool isOtherAccount)
    : _services(services),
      _isOtherAccount(isOtherAccount),
      _team(isOtherAccount ? TeamSnapshot() : services.Get<TeamsPlayerSettings>().GetSnapshot()),
      _tournament(services.Get<TournamentPlayerSettings>().GetSnapshot()),
      _purchases(services.Get<PurchasesPlayerSettings>().Paid),
      _claims(isOtherAccount ? services.Get<PurchasesPlayerSettings>().Unsaved() : _purchases)
{
}

bool AccountBelongings::Unite(const FirestoreGameStateDocument& copy, bool isCopyTaken) const
{
    // Goods are added to what the copy has brought.
    if (isCopyTaken)
        _services.Get<InventoryController>().Reload();
    const TeamSnapshot team = NewestTeam(copy.Team);
    _services.Get<TeamsPlayerSettings>().SetSnapshot(team);
    const std::string tournamentId = copy.Tournamnet ? copy.Tournamnet->UserId : "";
    auto& tournament = _services.Get<TournamentPlayerSettings>();
    if (!tournamentId.empty() || _isOtherAccount)
        tournament.SetUser(tournamentId);
    // This week's points go along to the account's place, unless the game in which they were earned stays behind.
    if (tournament.UserId.Get() != _tournament.UserId && !(_isOtherAccount && isCopyTaken))
        tournament.UnsentPoints = {.Week = _tournament.CurrentWeek, .Count = _tournament.Score};
    auto& player = _services.Get<PlayerSettings>();
    if (copy.GeneralSettings && copy.GeneralSettings->NoAds && !player.NoAds())
        player.SetNoAds(true);

    // A copy without the section comes from an earlier version of the game, which may have counted them.
    bool isCredited = false;
    if (copy.Purchases)
    {
        isCredited = isCopyTaken ? Credit(*copy.Purchases, _claims) : Credit(_purchases, *copy.Purchases);
        _services.Get<PurchasesPlayerSettings>().NoteSaved(*copy.Purchases);
    }
    return isCredited || (copy.Team && copy.Team->TeamID != team.TeamID);
}

// Joining has no time of its own, so a team beats none, unless it is the one that was left last. FollowAccount asks the
// team itself.
TeamSnapshot AccountBelongings::NewestTeam(const std::optional<TeamSnapshot>& copy) const
{
    if (!copy)
        return _team;
    const bool isLeftHereLast = _team.LastLeaveTime.Utc > copy->LastLeaveTime.Utc;
    const TeamSnapshot& last = isLeftHereLast ? _team : *copy;
    const TeamSnapshot& other = isLeftHereLast ? *copy : _team;
    const bool isOtherLeft = other.TeamID.empty() ||
                             (last.LeavedTeamID == other.TeamID && last.LastLeaveTime.Utc != other.LastLeaveTime.Utc);
    return last.TeamID.empty() && !isOtherLeft ? other : last;
}

bool AccountBelongings::Credit(const PurchasesSnapshot& kept, const PurchasesSnapshot& dropped) const
{
    PurchasesSnapshot all = kept;
    bool isAny = false;
    for (const PaidGoods& paid : dropped.Paid)
    {
        if (kept.Knows(paid))
            continue;
        _services.Get<InventoryController>().DeliverShopGoods(
            paid.Goods, ToAnalyticsParameters({paid.Goods, "restored", CurrencySourceType::Shop}));
        _services.Get<GoodsIssuer>().AddRestoredGoods(paid.Goods);
        all.Add(paid);
        isAny = true;
    }
    _services.Get<PurchasesPlayerSettings>().Paid = all;
    if (isAny)
        _services.Get<PurchaseAftermath>().OnRestored();
    return isAny;
}
