#include "game/advertising/formats/AdControllerBase.h"

#include "engine/frame/Clocks.h"
#include "game/advertising/AdvertisingRules.h"
#include "kit/player/PlayerSettings.h"

bool AdControllerBase::IsTimeToShow() const
{
    const AdPlacementIntervals& intervals = IntervalsIn(_rules.Current());
    if (intervals.FirstShowLevel > 0 && intervals.FirstShowLevel > float(_player.TotalLevelId))
        return false;
    const double now = _clocks.RealTime();
    if (now - _rules.LastRewardedShowTime < intervals.CooldownAfterRewardedSec)
        return false;
    if (_lastShowTime)
        return now - *_lastShowTime > intervals.CooldownIntervalSec;
    return now > (_player.ApplicationOpensCount == 1 ? intervals.FirstShowDelaySec : 0);
}

void AdControllerBase::StartCooldown()
{
    _lastShowTime = _clocks.RealTime();
}
