#pragma once

class JourneyWords;

// What "dismiss" does where no feature has taught it better: it waits for the splash and the loading screen, leaves a
// dialog by its close button, and a tip by a tap beside it. It comes after the words of the rooms.
void AddGeneralWaysOut(JourneyWords& words);
