#pragma once

#include "game/tournament/week/TournamentServices.h"

// Follows the settings that the server publishes.
class TournamentSettingsProvider : public Object
{
public:
    explicit TournamentSettingsProvider(TournamentServices& services);

    std::optional<TournamentSettingsSnapshot> Snapshot;
    // Both come when the snapshot has the new value.
    Event<bool> OnEnabledChangedEvent;
    Event<std::string> OnCurrenWeekChangedEvent;

    Task<> AwaitInitialization();

private:
    void OnSettings(const NodeSnapshot& node);

    TournamentServices& _services;
    Listening _settingsNode;
};
