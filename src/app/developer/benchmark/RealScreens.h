#pragma once

// Plays the game in a window as a quick player would, and prints what its screens cost.
void MeasureRealScreens(bool isTrial);
