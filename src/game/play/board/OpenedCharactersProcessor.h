#pragma once

#include "game/play/board/WordCharacterController.h"

#include <deque>

class GameLevelController;
class GameplayController;
class LevelEvents;

// Gathers the letters that have appeared on the board and reports them in the next frame. Then the board is saved,
// once.
class OpenedCharactersProcessor : public Component
{
public:
    void Construct(LevelEvents& events);

    void AddCharacter(WordCharacterController& letter, bool isHint);

    // Reports the letters right away, or the board saved for the pause would hold a letter whose fish has yet to move
    // on.
    void OnPause(bool) override { OnUpdate(0); }
    void OnUpdate(float seconds) override;

private:
    struct Opened
    {
        PoolRef<WordCharacterController> Letter;
        bool IsHint = false;
    };

    void OnLevelClear() { _letters.clear(); }

    Service<GameplayController> _gameplay;
    Service<GameLevelController> _levelController;
    std::deque<Opened> _letters;
};
