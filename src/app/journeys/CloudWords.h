#pragma once

class JourneyWords;
class PlayedWorld;

// What scripts say to the cloud, and to the present player's way there.
void AddCloudWords(JourneyWords& words, PlayedWorld& world);
