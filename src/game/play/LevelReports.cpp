#include "game/play/LevelReports.h"

#include "game/advertising/AdConsts.h"
#include "game/advertising/AdsController.h"
#include "game/advertising/Advertise.h"
#include "game/analytics/skill/SegmentationService.h"
#include "game/levels/LevelEvents.h"
#include "game/notifications/NotificationsManager.h"
#include "game/play/GameLevelController.h"

LevelReports::LevelReports(
    LevelEvents& events, const GameLevelController& levelController, INotificationsManager& notifications,
    SegmentationService& segmentation, Advertise& advertise, AdsController& ads)
    : _levelController(levelController),
      _notifications(notifications),
      _segmentation(segmentation),
      _advertise(advertise),
      _ads(ads)
{
    events.OnLevelStart.Add(this, &LevelReports::OnLevelStart);
    events.OnLevelSaving.Add(this, &LevelReports::OnLevelSaving);
    events.OnLevelComplete.Add(this, &LevelReports::OnLevelEnd);
    events.OnLevelLeave.Add(this, [](LevelReports& self) { self._ads.Banner().Hide(); });
    events.OnLevelClear.Add(this, &LevelReports::OnLevelEnd);
}

void LevelReports::OnLevelStart(LevelInfo* level)
{
    _ads.Banner().ShowAsync(BannerPlacements::GameScreen, false);
    SetLevelAdsExtraData(*level);
    _segmentation.OnLevelStart(level->TotalLevelId);
}

void LevelReports::OnLevelSaving()
{
    _segmentation.OnLevelFinished(*_levelController.Level());
}

void LevelReports::OnLevelEnd()
{
    _ads.Banner().Hide();
    _notifications.UpdateScheduleAll();
}

void LevelReports::SetLevelAdsExtraData(const LevelInfo& level)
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
