#pragma once

class Container;

// Binds the levels, what chooses the next one, and what opens in the course of the game. InstallConfiguration and the
// player's data come before.
void InstallLevels(Container& scene);

// Binds what is remembered about the player for the choice of levels.
void InstallMetrics(Container& scene);
