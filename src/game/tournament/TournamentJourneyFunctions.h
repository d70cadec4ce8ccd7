#pragma once

class JourneyFunctions;

void AddTournamentJourneyFunctions(JourneyFunctions& functions);
