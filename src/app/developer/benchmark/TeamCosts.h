#pragma once

// A roster of 200 teams and a chat of 200 entries.
void MeasureTeams();
