#pragma once

#include "engine/nodes/Component.h"

class DailyMechanicsController;
class GameLevelController;
class GameplayController;
class LevelEvents;
class LevelInfo;
class WordCharacterController;
class WordsListController;

// What a bonus rule does in a level.
class BaseGameDailyMechanic : public Component
{
public:
    void Construct();

    // Called when the board of a main level is ready, before events put anything on it.
    virtual void SetupMechanic(LevelInfo&) {}

protected:
    virtual void OnCharacterOpen(WordCharacterController*) {}
    virtual void OnLevelStart() {}
    virtual void OnLevelComplete() {}
    virtual void OnLevelClear() {}

    Service<DailyMechanicsController> _mechanics;
    Service<GameLevelController> _levels;
    Service<WordsListController> _words;

private:
    Service<GameplayController> _gameplay;
    Service<LevelEvents> _events;
};

// Brings the bonus rules into a level.
class DailyMechanicsGameManager : public Component
{
public:
    explicit DailyMechanicsGameManager(std::vector<Ref<BaseGameDailyMechanic>> dailyMechanics)
        : _dailyMechanics(std::move(dailyMechanics))
    {
    }

    void SetupMechanics(LevelInfo& level)
    {
        for (const auto& mechanic : _dailyMechanics)
            mechanic->SetupMechanic(level);
    }

private:
    std::vector<Ref<BaseGameDailyMechanic>> _dailyMechanics;
};

// Adds the bonus rules to the game panel, and their decorations to the final screen of main levels.
void InstallDailyMechanics(Container& services, Node& gamePanel, Node& finalScreen);
