#pragma once

class JourneyWords;
class PlayedWorld;

// Adds the words with which scripts control the cloud and the current player's connection to it.
void AddCloudWords(JourneyWords& words, PlayedWorld& world);
