#pragma once

#include "game/tournament/week/TournamentSettingsProvider.h"
#include "game/tournament/week/TournamentTimerController.h"

// The week that the player is in: the running one, or the previous one while its prize may be waiting.
class TournamentWeekProvider : public Object
{
public:
    TournamentWeekProvider(
        TournamentServices& services, const TournamentSettingsProvider& settings,
        Callback<std::string> switchToNextWeekCallback)
        : _services(services),
          _settings(settings),
          _switchToNextWeekCallback(std::move(switchToNextWeekCallback))
    {
    }

    std::string LocalWeekId;
    WeekMetaSnapshot Meta;
    // The prize is collected, or there can be none.
    bool IsPlayerCompleteWeek = false;
    std::unique_ptr<TournamentTimerController> WeekEndTimerController;
    Event<bool> OnWeekFinishedChangedEvent;

    // Chooses the previous week if that is the given one and the player has taken part, otherwise the running week.
    // Then follows it.
    Task<std::string> RequestWeekAsync(std::string localWeekId);
    // Neither the running week nor the one before.
    bool IsLocalWeekStale() const;
    bool IsRunning() const { return !Meta.IsFinished && LocalWeekId == _settings.Snapshot->CurrentWeekId; }
    void OnPlayerCompleteWeek();

private:
    void OnMeta(const NodeSnapshot& node);
    void SetMeta(const WeekMetaSnapshot& meta);

    TournamentServices& _services;
    const TournamentSettingsProvider& _settings;
    Callback<std::string> _switchToNextWeekCallback;
    ListenerHandle _metaListener;
};
