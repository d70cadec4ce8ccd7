#pragma once

#include "engine/nodes/Component.h"
#include "game/levels/GameType.h"
#include "game/levels/LevelInfo.h"
#include "game/progress/QuestsEvents.h"

struct HintUsedInfo;

// A mode of play: main levels, daily levels or dives. Each mode has its own node below the game panel, which is active
// while the mode is played. GameLevelController finds it there and calls these steps in their order.
class BaseGameController : public Component
{
public:
    virtual ::GameType GameType() const = 0;

    // Called before the level is created.
    virtual void Setup() {}
    // Makes the level, or continues the one that was left. An error leads back to the main menu.
    virtual std::unique_ptr<LevelInfo> SetupLevelInfo() = 0;
    // Called when the board has been built.
    virtual void StartGame() = 0;

    // Called when the first letter of a found word has landed.
    virtual void OnWordGuessed(const std::string& /*word*/) {}
    virtual void OnWordAlreadyFound(const std::string& /*word*/) {}
    virtual void OnHintUsed(const HintUsedInfo& /*hint*/) {}

    // Credits what the level has brought. Happens in the call that judges the last word, after all listeners have
    // counted it and before its letters fly, so that nothing is lost if the game is closed.
    virtual void SaveProgress() {}
    // Asked right after SaveProgress: the level just played, with what it has brought.
    virtual LevelCompleteEventData GetCompleteEventData() = 0;
    // Shows the final screen and calls back when it is complete.
    virtual void CompleteGame(bool isLevelStarted, Callback<> onComplete) = 0;

    // Hides the final screen, if there is one, and calls back.
    virtual void HideFinalScreen(Callback<> onHide) { onHide(); }

    // Leaves the game screen; calls back when it is hidden.
    virtual void OnBack(Callback<> onGameViewHide) = 0;
    // Called when the level is left, and before another level or mode starts.
    virtual void ResetController() {}
};
