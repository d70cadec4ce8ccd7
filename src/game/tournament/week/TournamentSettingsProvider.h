#pragma once

#include "game/tournament/week/TournamentServices.h"

// Follows the settings that the server publishes.
class TournamentSettingsProvider : public Object
{
public:
    explicit TournamentSettingsProvider(TournamentServices& services);

    std::optional<TournamentSettingsSnapshot> Snapshot;
    // Both are raised when Snapshot already has the new value.
    Event<bool> OnEnabledChangedEvent;
    Event<std::string> OnCurrenWeekChangedEvent;

    Task<> AwaitInitialization();

private:
    void OnSettings(const NodeSnapshot& node);

    TournamentServices& _services;
    ListenerHandle _settingsListener;
};
