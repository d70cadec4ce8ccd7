#include "game/teams/TeamPlayer.h"

#include "base/random/Guid.h"
#include "base/text/Letters.h"
#include "game/account/FirestoreProvider.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/profile/UserProfileProvider.h"
#include "game/progress/PlayerProgressSettings.h"
#include "game/rewards/inventory/InventoryController.h"
#include "kit/player/coins/CoinsCounterService.h"
#include "kit/player/PlayerSettings.h"
#include "services/cloud/client/CloudConnection.h"

namespace
{
Json TeamHelpIncome()
{
    return BiAnalyticsHelper::BuildIncomeParameters(
        TeamPlayer::ItemsSource, CurrencySourceType::Meta, CurrencyMonetizationType::Free);
}
}

DateTime TeamPlayer::Now() const
{
    return _cloud.ServerNow();
}

int TeamPlayer::Level() const
{
    return _player.TotalLevelId;
}

int TeamPlayer::Coins() const
{
    return _player.CoinsCount;
}

TeamActor TeamPlayer::MakeActor(const TeamsConfig& config)
{
    const UserProfile& profile = _profile.GetUserProfile();
    const ProfileAvatar& avatar = profile.Avatar;
    const TeamMember member{
        .Name = GetFirstUtf16Units(profile.Name, MaxPublicNameLength),
        .Avatar = {avatar.Id, avatar.IsAnonymous, avatar.IsUnlocked, int(avatar.Tier)},
        .Glow = _progress.RatingScore};
    return {_account.UserDocumentId(), member, Level(), Now(), config, NewChatKey(), NewChatKey()};
}

std::string TeamPlayer::NewChatKey()
{
    // Keys rise even if the clock goes back a little. After a large correction they start over, because the server
    // would refuse keys that are far ahead.
    constexpr int64_t maxAhead = 4 * TimeSpan::TicksPerMinute;
    const int64_t now = Now().Ticks();
    _lastKeyTicks = _lastKeyTicks >= now && _lastKeyTicks < now + maxAhead ? _lastKeyTicks + 1 : now;
    return std::to_string(_lastKeyTicks) + ":" + NewGuid();
}

void TeamPlayer::ChargeForFounding(int price)
{
    if (const int taken = std::min(price, Coins()); taken > 0)
        _player.TryChangeCoinsCount(
            -taken, BiAnalyticsHelper::BuildOutcomeParameters("team_creation", CurrencySourceType::Meta));
}

void TeamPlayer::CreditHelpReward(const TeamsConfig& config)
{
    _player.TryChangeCoinsCount(config.HelpCoinsCount, TeamHelpIncome());
}

void TeamPlayer::CreditRequestedItems(const TeamsConfig& config)
{
    _inventory.DeliverShopGoods({{config.HelpRequestItemType, config.HelpRequestItemCount}}, TeamHelpIncome());
}

void TeamPlayer::UpdateCoinCounters()
{
    _counter.Validate();
}
