#pragma once

class JourneyWords;

void AddTradingWords(JourneyWords& words);
