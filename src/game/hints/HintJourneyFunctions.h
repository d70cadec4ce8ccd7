#pragma once

class JourneyPlayer;
class JourneyFunctions;

// Adds the journey functions for helpers and the letters that they open: shown, pick and hintAnimation.
void AddHintJourneyFunctions(JourneyFunctions& functions);

// Takes the next step of a helper's tutorial. Where a letter has to be chosen, it cancels or, if that is impossible,
// taps the first closed one. False when nothing of this is on the screen.
bool AdvanceHintTutorial(JourneyPlayer& player);
