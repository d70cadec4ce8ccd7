#pragma once

class JourneyWords;

// "chat", "team" and "teamDoes" for journeys, and the way past the tip of the team button.
void AddTeamWords(JourneyWords& words);
