#pragma once

#include "base/tasks/Task.h"
#include "engine/nodes/Component.h"

#include <string>

class AppAnalytics;
class Clocks;
class CommonLevelsDatabase;
class ConsentManager;
class CrosswordLevelsDatabase;
class DailySessionCounterService;
class DialogsManager;
class GlobalEventManager;
class PlayerSettings;
class SessionPlayerSettings;

// Prepares the main scene: loads the levels of the player's language, reports the start, and announces when the player
// leaves the game and comes back.
class GameInitializer : public Component
{
public:
    void Construct();

    void OnCreate() override;
    void OnPause(bool isPaused) override;
    void OnFocus(bool hasFocus) override;

private:
    void TrackStartAppEvents();
    Task<> LoadLevels();
    void OnConsentStatusChanged();

    Service<CommonLevelsDatabase> _commonLevels;
    Service<CrosswordLevelsDatabase> _crosswordLevels;
    Service<const DialogsManager> _dialogs;
    Service<ConsentManager> _consent;
    Service<DailySessionCounterService> _sessions;
    Service<AppAnalytics> _analytics;
    Service<GlobalEventManager> _events;
    Service<PlayerSettings> _player;
    Service<SessionPlayerSettings> _sessionSettings;
    Service<const Clocks> _clocks;
};
