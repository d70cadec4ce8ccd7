#pragma once

class JourneyFunctions;

void AddDiveJourneyFunctions(JourneyFunctions& functions);
