#pragma once

class JourneyFunctions;

void AddTradingJourneyFunctions(JourneyFunctions& functions);
