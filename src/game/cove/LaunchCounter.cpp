#include "game/cove/LaunchCounter.h"

#include "game/analytics/AppAnalytics.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/store/offers/EconomySettings.h"
#include "kit/application/FirebaseProvider.h"
#include "kit/player/coins/CoinsCounterService.h"
#include "kit/player/PlayerSettings.h"
#include "kit/time/MyDtTime.h"

namespace
{
// Saved for players who installed the game before the date was recorded.
constexpr int UnknownInstallDate = 1;
}

bool LaunchCounter::CountLaunch()
{
    _player.ApplicationOpensCount += 1;
    const bool isFirst = _player.ApplicationOpensCount == 1;
    const int now = int((_time.UtcNow() - DateTime(1970, 1, 1)).TotalHours());
    const bool isAhead = _player.InstallDate > now && _time.IsSet();
    if (_player.InstallDate < 0 || isAhead)
    {
        _player.InstallDate = isFirst || isAhead ? now : UnknownInstallDate;
        _analytics.TrackInstallDate(std::to_string(_player.InstallDate.Get()));
    }
    _analytics.TrackNoGoogleServices(!_firebase.IsDependenciesAvailable());
    return isFirst;
}

void LaunchCounter::WelcomeNewPlayer()
{
    _analytics.TrackNewInstallEvent();
    _player.TryChangeCoinsCount(
        _economy.InitCoinsAmount(), BiAnalyticsHelper::BuildIncomeParameters(
                                        "coins_on_start", CurrencySourceType::Core, CurrencyMonetizationType::Free));
    _coins.Validate();
}
