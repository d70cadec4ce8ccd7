#pragma once

#include "engine/nodes/Component.h"
#include "game/levels/GameType.h"
#include "game/levels/LevelInfo.h"
#include "game/progress/QuestsEvents.h"

struct HintUsedInfo;

// A way to play levels: main levels, the daily one, dives. It lives on a node of its own below the game panel, which is
// active while the mode is played. GameLevelController finds it there and calls these steps in their order.
class BaseGameController : public Component
{
public:
    virtual ::GameType GameType() const = 0;

    // Before the level is made.
    virtual void Setup() {}
    // Makes the level, or continues the one that was left. An error leads back to the main menu.
    virtual std::unique_ptr<LevelInfo> SetupLevelInfo() = 0;
    // The board stands.
    virtual void StartGame() = 0;

    // The first letter of a found word has landed.
    virtual void OnWordGuessed(const std::string& /*word*/) {}
    virtual void OnWordAlreadyFound(const std::string& /*word*/) {}
    virtual void OnHintUsed(const HintUsedInfo& /*hint*/) {}

    // Makes the gain of the level the player's own. This happens in the call that judges the last word, when everybody
    // has counted it and before its letters fly: nothing is lost if the game ends there.
    virtual void SaveProgress() {}
    // Asked in the same call: the level just played, with what it has brought.
    virtual LevelCompleteEventData GetCompleteEventData() = 0;
    // Shows the final screen and calls back when it stands.
    virtual void CompleteGame(bool isLevelStarted, Callback<> onComplete) = 0;

    // Takes the final screen away, if it stands, and calls back.
    virtual void HideFinalScreen(Callback<> onHide) { onHide(); }

    // Leaves the game screen; calls back when it is hidden.
    virtual void OnBack(Callback<> onGameViewHide) = 0;
    // Before another level, or another mode.
    virtual void ResetController() {}
};
