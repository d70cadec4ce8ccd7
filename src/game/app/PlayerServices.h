#pragma once

class Container;

// Binds the player's saved data and the clock by which they go, for the whole run of the game.
void InstallPlayerData(Container& container);

// Binds what counts coins, sessions and play time in the main scene. The saved data are brought up to date at once,
// before any service of the scene reads them.
void InstallPlayerServices(Container& scene);
