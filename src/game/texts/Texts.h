#pragma once

class Container;

// Binds the texts for the whole run of the game, and settles its language. Needs the player's data and the device.
void InstallTexts(Container& container);
