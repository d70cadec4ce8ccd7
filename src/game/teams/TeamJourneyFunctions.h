#pragma once

class JourneyFunctions;

// "chat", "team" and "teamDoes" for journeys, and the way past the tip of the team button.
void AddTeamJourneyFunctions(JourneyFunctions& functions);
