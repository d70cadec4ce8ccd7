#pragma once

#include "base/dates/DateTime.h"
#include "base/tasks/Task.h"
#include "game/daily/calendar/actions/CalendarInteractionStateMachine.h"

class AppAnalytics;
class CollectionsController;
class DailyLevelController;
class DialogsManager;
class HideableCoinsCountView;
class InputController;
class Label;
class LocalizationUtils;
class MyDtTime;
class PlayerSettings;
class RuvuvovodDailyLevelRemoteConfig;
class SoundManager;
struct CalendarData;

// Plays today's level, or one that is paid for.
class CalendarInteractionFreeState : public CalendarInteractionState
{
public:
    static CalendarInteractionState& Build(Node& parent, const Place& place);

    bool CanEnter(const CalendarData& data) const override;
    void Enter(const CalendarData& data, bool animated) override;

private:
    void OnPlayClick();

    Service<DailyLevelController> _dailyLevel;
    Service<AppAnalytics> _analytics;
    Service<const LocalizationUtils> _texts;
    Service<const MyDtTime> _time;
};

// Unlocks a missed day for a video.
class CalendarInteractionVideoState : public CalendarInteractionState
{
public:
    static CalendarInteractionState& Build(Node& parent, const Place& place);

    bool CanEnter(const CalendarData& data) const override;
    void Enter(const CalendarData& data, bool animated) override;

private:
    void OnVideoComplete();

    Service<DailyLevelController> _dailyLevel;
    Service<const LocalizationUtils> _texts;
    // The day that was selected when the player tapped. This is the one that the video pays for.
    DateTime _date;
};

// A day that lacks a star can be played again for coins.
class CalendarInteractionCoinsState : public CalendarInteractionState
{
public:
    static CalendarInteractionState& Build(Node& parent, const Place& place, HideableCoinsCountView& coins);
    void Construct();

    bool CanEnter(const CalendarData& data) const override;

private:
    void OnConfig();
    Task<> OnPlayClick();

    Ref<HideableCoinsCountView> _coins;
    Service<DailyLevelController> _dailyLevel;
    Service<RuvuvovodDailyLevelRemoteConfig> _config;
    Service<PlayerSettings> _player;
    Service<DialogsManager> _dialogs;
    Service<SoundManager> _sounds;
    Service<InputController> _input;
    Service<AppAnalytics> _analytics;
    int _levelPrice = 0;
};

// Shown for a day that has all its stars: tells the player what else there is to do.
class CalendarInteractionTextState : public CalendarInteractionState
{
public:
    static CalendarInteractionState& Build(Node& parent, const Place& place);

    bool CanEnter(const CalendarData& data) const override;
    void Enter(const CalendarData& data, bool animated) override;

private:
    Ref<Label> _completion;
    Ref<Label> _information;
    Service<const CollectionsController> _collections;
};
