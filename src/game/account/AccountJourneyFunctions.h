#pragma once

class JourneyFunctions;

void AddAccountJourneyFunctions(JourneyFunctions& functions);
