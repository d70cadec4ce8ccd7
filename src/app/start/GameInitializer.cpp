#include "app/start/GameInitializer.h"

#include "base/log/Dbg.h"
#include "base/text/Format.h"
#include "engine/frame/Clocks.h"
#include "engine/frame/Wait.h"
#include "game/analytics/AppAnalytics.h"
#include "game/consent/ConsentManager.h"
#include "game/levels/database/CommonLevelsDatabase.h"
#include "game/levels/database/CrosswordLevelsDatabase.h"
#include "game/progress/DailySessionCounterService.h"
#include "game/progress/SessionPlayerSettings.h"
#include "kit/application/GlobalEventManager.h"
#include "kit/dialogs/DialogsManager.h"
#include "kit/player/PlayerSettings.h"

void GameInitializer::Construct()
{
    _consent->OnConsentStatusChangedEvent.Add(this, &GameInitializer::OnConsentStatusChanged);
}

void GameInitializer::OnCreate()
{
    LoadLevels();
    TrackStartAppEvents();
    _events->OnLocaleChanged.Add(this, &GameInitializer::LoadLevels);
    Dbg::Log(Format("[LoadTest] AppInitializer AWAKE: {0} sec", _clocks->RealTime()));
}

void GameInitializer::TrackStartAppEvents()
{
    _analytics->TrackRetention();
    _analytics->TrackSystemAnalytics();
    _analytics->TrackDeviceInfoEvent();
    _analytics->TrackAquariumsInfoEvent();
    _analytics->TrackNoAdsEnabledProperty(_player->NoAds());
    if (_sessions->SessionNumber() == 1)
    {
        _analytics->TrackCoinsCountPerDayEvent(_sessionSettings->LaunchDaysCount, _player->CoinsCount);
        _analytics->TrackLevelsCountPerDayEvent(_sessionSettings->LaunchDaysCount, _player->TotalLevelId);
    }
    OnConsentStatusChanged();
}

// Loads one database after the other while nothing moves on the screen. If one is needed earlier, it is loaded at once.
Task<> GameInitializer::LoadLevels()
{
    co_await _dialogs->UntilScreenStaysFree();
    _commonLevels->Setup();
    co_await Wait::NextFrame();
    _crosswordLevels->Setup();
}

void GameInitializer::OnConsentStatusChanged()
{
    _analytics->TrackGDPRConsentProperty(_consent->ConsentStatus());
}

void GameInitializer::OnPause(bool isPaused)
{
    if (!isPaused)
        _analytics->TrackPlayerLocalTime();
    _analytics->TrackAppPause(isPaused);
    _events->OnAppPause(isPaused);
}

void GameInitializer::OnFocus(bool hasFocus)
{
    _events->OnAppFocus(hasFocus);
}
