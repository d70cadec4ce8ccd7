#pragma once

class JourneyWords;

void AddLetterWords(JourneyWords& words);
