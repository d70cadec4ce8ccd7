#include "game/menu/LaunchBook.h"

#include "game/analytics/AppAnalytics.h"
#include "game/analytics/bi/BiAnalyticsHelper.h"
#include "game/store/offers/EconomySettings.h"
#include "kit/application/FirebaseProvider.h"
#include "kit/player/coins/CoinsCounterService.h"
#include "kit/player/PlayerSettings.h"
#include "kit/time/MyDtTime.h"

namespace
{
// For players who came before the date was recorded.
constexpr int UnknownInstallDate = 1;
// In hours, a thousand years after 1970. A later one is damaged, and no event could be counted from it.
constexpr int LatestInstallDate = 1000 * 365 * 24;
}

bool LaunchBook::CountLaunch()
{
    _player.ApplicationOpensCount += 1;
    const bool isFirst = _player.ApplicationOpensCount == 1;
    if (_player.InstallDate < 0 || _player.InstallDate > LatestInstallDate)
    {
        const TimeSpan since1970 = _time.UtcNow() - DateTime(1970, 1, 1);
        _player.InstallDate = isFirst ? int(since1970.TotalHours()) : UnknownInstallDate;
        _analytics.TrackInstallDate(std::to_string(_player.InstallDate.Get()));
    }
    _analytics.TrackNoGoogleServices(!_firebase.IsDependenciesAvailable());
    return isFirst;
}

void LaunchBook::WelcomeNewPlayer()
{
    _analytics.TrackNewInstallEvent();
    _player.TryChangeCoinsCount(
        _economy.InitCoinsAmount(), BiAnalyticsHelper::BuildIncomeParameters(
                                        "coins_on_start", CurrencySourceType::Core, CurrencyMonetizationType::Free));
    _coins.Validate();
}
