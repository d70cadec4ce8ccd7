#pragma once

class JourneyFunctions;

void AddContestJourneyFunctions(JourneyFunctions& functions);
