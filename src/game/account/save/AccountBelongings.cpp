#include "game/account/save/AccountBelongings.h"

#include "base/container/Container.h"
#include "game/account/save/FirestoreGameStateDocument.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/rewards/inventory/InventoryController.h"
#include "game/store/purchases/GoodsIssuer.h"
#include "game/store/purchases/PurchaseFollowUp.h"
#include "kit/player/PlayerSettings.h"

AccountBelongings::AccountBelongings(Container& services, bool isOtherAccount)
    : _services(services),
      _isOtherAccount(isOtherAccount),
      _team(isOtherAccount ? TeamSnapshot() : services.Get<TeamsPlayerSettings>().GetSnapshot()),
      _tournament(services.Get<TournamentPlayerSettings>().GetSnapshot()),
      _purchases(services.Get<PurchasesPlayerSettings>().Paid),
      _purchasesToKeep(isOtherAccount ? services.Get<PurchasesPlayerSettings>().Unsaved() : _purchases)
{
}

bool AccountBelongings::MergeCopy(const FirestoreGameStateDocument& copy, bool isCopyTaken) const
{
    // Reloaded first, so that the goods are added to the inventory of the copy.
    if (isCopyTaken)
        _services.Get<InventoryController>().Reload();
    const TeamSnapshot team = NewestTeam(copy.Team);
    _services.Get<TeamsPlayerSettings>().SetSnapshot(team);
    const std::string tournamentId = copy.Tournamnet ? copy.Tournamnet->UserId : "";
    auto& tournament = _services.Get<TournamentPlayerSettings>();
    if (!tournamentId.empty() || _isOtherAccount)
        tournament.SetUser(tournamentId);
    // This week's points move to the account's place in the tournament, unless they were earned in a game that belongs
    // to another account and is dropped.
    if (tournament.UserId.Get() != _tournament.UserId && !(_isOtherAccount && isCopyTaken))
        tournament.UnsentPoints = {.Week = _tournament.CurrentWeek, .Count = _tournament.Score};
    auto& player = _services.Get<PlayerSettings>();
    if (copy.GeneralSettings && copy.GeneralSettings->NoAds && !player.NoAds())
        player.SetNoAds(true);

    // Earlier versions saved no such section, and their coins and items may already include the purchases.
    bool isCredited = false;
    if (copy.Purchases)
    {
        isCredited = isCopyTaken ? CreditMissingPurchases(*copy.Purchases, _purchasesToKeep)
                                 : CreditMissingPurchases(_purchases, *copy.Purchases);
        _services.Get<PurchasesPlayerSettings>().MarkSaved(*copy.Purchases);
    }
    return isCredited || (copy.Team && copy.Team->TeamID != team.TeamID);
}

// The time of joining is not stored, so having a team wins over having none, unless that team was left last.
// SyncSavedTeam then checks with the team itself.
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

bool AccountBelongings::CreditMissingPurchases(const PurchasesSnapshot& kept, const PurchasesSnapshot& dropped) const
{
    PurchasesSnapshot all = kept;
    bool isAny = false;
    for (const PaidGoods& paid : dropped.Paid)
    {
        if (kept.HasCredited(paid))
            continue;
        _services.Get<InventoryController>().DeliverShopGoods(
            paid.Goods, ToAnalyticsParameters({paid.Goods, "restored", CurrencySourceType::Shop}));
        _services.Get<GoodsIssuer>().AddRestoredGoods(paid.Goods);
        all.Add(paid);
        isAny = true;
    }
    _services.Get<PurchasesPlayerSettings>().Paid = all;
    if (isAny)
        _services.Get<PurchaseFollowUp>().OnRestored();
    return isAny;
}
