#pragma once

class JourneyWords;

// What "dismiss" does where no feature has taught it better: it waits for the splash, the loading screen and what may
// open by itself, leaves a dialog by its close button, and a tip by a tap beside it. It comes after the words of the
// rooms.
void AddGeneralWaysOut(JourneyWords& words);
