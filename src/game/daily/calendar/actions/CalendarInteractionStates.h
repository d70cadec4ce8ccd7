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

// Today's level, and one that is paid for.
class CalendarInteractionFreeState : public CalendarInteractionState
{
public:
    static CalendarInteractionState& Build(Node& parent, const Place& place);
    void Construct(
        DailyLevelController& dailyLevel, AppAnalytics& analytics, const LocalizationUtils& texts,
        const MyDtTime& time);

    bool CanEnter(const CalendarData& data) const override;
    void Enter(const CalendarData& data, bool animated) override;

private:
    void OnPlayClick();

    DailyLevelController* _dailyLevel = nullptr;
    AppAnalytics* _analytics = nullptr;
    const LocalizationUtils* _texts = nullptr;
    const MyDtTime* _time = nullptr;
};

// A day that was missed opens for a video.
class CalendarInteractionVideoState : public CalendarInteractionState
{
public:
    static CalendarInteractionState& Build(Node& parent, const Place& place);
    void Construct(DailyLevelController& dailyLevel, const LocalizationUtils& texts);

    bool CanEnter(const CalendarData& data) const override;
    void Enter(const CalendarData& data, bool animated) override;

private:
    void OnVideoComplete();

    DailyLevelController* _dailyLevel = nullptr;
    const LocalizationUtils* _texts = nullptr;
    // The day at the tap: that one is paid for.
    DateTime _date;
};

// A day that lacks a star can be played again for coins.
class CalendarInteractionCoinsState : public CalendarInteractionState
{
public:
    static CalendarInteractionState& Build(Node& parent, const Place& place, HideableCoinsCountView& coins);
    void Construct(
        DailyLevelController& dailyLevel, RuvuvovodDailyLevelRemoteConfig& config, PlayerSettings& player,
        DialogsManager& dialogs, SoundManager& sounds, InputController& input, AppAnalytics& analytics);

    bool CanEnter(const CalendarData& data) const override;

private:
    void OnConfig();
    Task<> OnPlayClick();

    Ref<HideableCoinsCountView> _coins;
    DailyLevelController* _dailyLevel = nullptr;
    RuvuvovodDailyLevelRemoteConfig* _config = nullptr;
    PlayerSettings* _player = nullptr;
    DialogsManager* _dialogs = nullptr;
    SoundManager* _sounds = nullptr;
    InputController* _input = nullptr;
    AppAnalytics* _analytics = nullptr;
    int _levelPrice = 0;
};

// A day with all its stars only tells what else there is to do.
class CalendarInteractionTextState : public CalendarInteractionState
{
public:
    static CalendarInteractionState& Build(Node& parent, const Place& place);
    void Construct(const CollectionsController& collections);

    bool CanEnter(const CalendarData& data) const override;
    void Enter(const CalendarData& data, bool animated) override;

private:
    Ref<Label> _completion;
    Ref<Label> _information;
    const CollectionsController* _collections = nullptr;
};
