#pragma once

class JourneyWords;

void AddContestWords(JourneyWords& words);
