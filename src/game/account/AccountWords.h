#pragma once

class JourneyWords;

void AddAccountWords(JourneyWords& words);
