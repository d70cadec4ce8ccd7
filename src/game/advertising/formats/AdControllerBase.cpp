#include "game/advertising/formats/AdControllerBase.h"

#include "game/advertising/AdvertisingRules.h"
#include "kit/player/PlayerSettings.h"
#include "kit/time/MyDtTime.h"

AdControllerBase::AdControllerBase(
    AdvertisingRules& rules, PlayerSettings& player, const MyDtTime& time, const Clocks& clocks)
    : _player(player),
      _rules(rules),
      _time(time),
      _clocks(clocks),
      _lastViewedInterstitialTime(time.Now() - TimeSpan::FromSeconds(clocks.RealTime()))
{
}

bool AdControllerBase::IsTimeToShow() const
{
    const AdPlacementIntervals& intervals = IntervalsIn(_rules.Current());
    if (intervals.FirstShowLevel > 0 && intervals.FirstShowLevel > float(_player.TotalLevelId))
        return false;
    if (_clocks.RealTime() - _rules.LastRewardedShowTime < intervals.CooldownAfterRewardedSec)
        return false;

    const float firstDelay = _player.ApplicationOpensCount == 1 ? intervals.FirstShowDelaySec : 0;
    const float required = _isShown ? intervals.CooldownIntervalSec : firstDelay;
    return (_time.Now() - _lastViewedInterstitialTime).TotalSeconds() > required;
}

void AdControllerBase::NoteShown()
{
    _isShown = true;
    _lastViewedInterstitialTime = _time.Now();
}
