#pragma once

#include "base/objects/Object.h"

class AdsController;
class Advertise;
class GameLevelController;
class INotificationsManager;
class LevelEvents;
class LevelInfo;
class SegmentationService;

// Passes the events of a level on to reminders, advertisements and the measurement of skill.
class LevelEventForwarder : public Object
{
public:
    LevelEventForwarder(
        LevelEvents& events, const GameLevelController& levelController, INotificationsManager& notifications,
        SegmentationService& segmentation, Advertise& advertise, AdsController& ads);

private:
    void OnLevelStart(LevelInfo* level);
    void OnLevelSaving();
    void OnLevelEnd();
    void SetLevelAdsExtraData(const LevelInfo& level);

    const GameLevelController& _levelController;
    INotificationsManager& _notifications;
    SegmentationService& _segmentation;
    Advertise& _advertise;
    AdsController& _ads;
};
