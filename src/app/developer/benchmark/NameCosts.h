#pragma once

// Prints how long the check of a player's name takes, with the word lists of all languages.
void MeasureNameCheck();
