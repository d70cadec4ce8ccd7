#include "game/play/LevelEventForwarder.h"

#include "game/advertising/AdConsts.h"
#include "game/advertising/AdsController.h"
#include "game/advertising/Advertise.h"
#include "game/analytics/skill/SegmentationService.h"
#include "game/levels/LevelEvents.h"
#include "game/notifications/NotificationsManager.h"
#include "game/play/GameLevelController.h"

LevelEventForwarder::LevelEventForwarder(
    LevelEvents& events, const GameLevelController& levelController, INotificationsManager& notifications,
    SegmentationService& segmentation, Advertise& advertise, AdsController& ads)
    : _levelController(levelController),
      _notifications(notifications),
      _segmentation(segmentation),
      _advertise(advertise),
      _ads(ads)
{
    events.OnLevelStart.Add(this, &LevelEventForwarder::OnLevelStart);
    events.OnLevelSaving.Add(this, &LevelEventForwarder::OnLevelSaving);
    events.OnLevelComplete.Add(this, &LevelEventForwarder::OnLevelEnd);
    events.OnLevelLeave.Add(this, [](LevelEventForwarder& self) { self._ads.Banner().Hide(); });
    events.OnLevelClear.Add(this, &LevelEventForwarder::OnLevelEnd);
}

void LevelEventForwarder::OnLevelStart(LevelInfo* level)
{
    _ads.Banner().ShowAsync(BannerPlacements::GameScreen, false);
    SetLevelAdsExtraData(*level);
    _segmentation.OnLevelStart(level->TotalLevelId);
}

void LevelEventForwarder::OnLevelSaving()
{
    _segmentation.OnLevelFinished(*_levelController.Level());
}

void LevelEventForwarder::OnLevelEnd()
{
    _ads.Banner().Hide();
    _notifications.UpdateScheduleAll();
}

void LevelEventForwarder::SetLevelAdsExtraData(const LevelInfo& level)
{
    if (!_advertise.IsInitialized())
        return;
    _advertise.CleanLevelExtraData();
    const GameType type = _levelController.GameType();
    if (type == GameType::Base || type == GameType::Ruvuvovod)
        _advertise.SetExtraData(
            type == GameType::Base ? AdConsts::LevelIdKey : AdConsts::DailyLevelIdKey,
            std::to_string(level.TotalLevelId));
}
