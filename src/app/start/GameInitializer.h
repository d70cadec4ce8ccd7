#pragma once

#include "engine/nodes/Component.h"

#include <string>

class AppAnalytics;
class Clocks;
class CommonLevelsDatabase;
class ConsentManager;
class CrosswordLevelsDatabase;
class DailySessionCounterService;
class GlobalEventManager;
class PlayerSettings;

// Prepares the main scene: opens the levels of the player's language, reports the start, and passes on when the player
// leaves and comes back.
class GameInitializer : public Component
{
public:
    void Construct(
        CommonLevelsDatabase& commonLevels, CrosswordLevelsDatabase& crosswordLevels, ConsentManager& consent,
        DailySessionCounterService& sessions, AppAnalytics& analytics, GlobalEventManager& events,
        PlayerSettings& player, const Clocks& clocks);

    void OnCreate() override;
    void OnPause(bool isPaused) override;
    void OnFocus(bool hasFocus) override;

private:
    void TrackStartAppEvents();
    void LoadLevels();
    void OnConsentStatusChanged();

    CommonLevelsDatabase* _commonLevels = nullptr;
    CrosswordLevelsDatabase* _crosswordLevels = nullptr;
    ConsentManager* _consent = nullptr;
    DailySessionCounterService* _sessions = nullptr;
    AppAnalytics* _analytics = nullptr;
    GlobalEventManager* _events = nullptr;
    PlayerSettings* _player = nullptr;
    const Clocks* _clocks = nullptr;
};
