#pragma once

// Prints what a roster of 200 teams, a chat of 200 entries and a list of 100 leaders cost.
void MeasureTeams();
