#pragma once

class JourneyFunctions;

// Defines what "dismiss" does on screens for which no room has added a way out: it waits for the splash and loading
// screens, closes a dialog with its close button, and taps beside a tip. Call this after the rooms have added their
// functions.
void AddGeneralWaysOut(JourneyFunctions& functions);
