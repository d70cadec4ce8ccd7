#pragma once

class JourneyWords;

void AddDiveWords(JourneyWords& words);
