#pragma once

// Plays the main levels.
class IMainGame
{
public:
    virtual ~IMainGame() = default;
    // Begins the level that the player has reached, or goes on with it. The screen of the level is there by then.
    virtual void StartMainGame() = 0;
};
