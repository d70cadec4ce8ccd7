#pragma once

class JourneyWords;
class JourneyWorld;

// Adds the words with which scripts control the cloud and the current player's connection to it.
void AddCloudWords(JourneyWords& words, JourneyWorld& world);
