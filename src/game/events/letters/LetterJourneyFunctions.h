#pragma once

class JourneyFunctions;

void AddLetterJourneyFunctions(JourneyFunctions& functions);
