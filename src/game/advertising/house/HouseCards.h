#pragma once

#include "kit/texts/Phrase.h"

class Node;

// What the postcards show, by their names "cove", "reef" and "deep".

// The scene that fills the screen.
void AddHouseScene(Node& parent, const std::string& card);
// How far above the lower edge its words stand, clear of what lies on the ground.
float HouseCaptionBottom(const std::string& card);
// The one picture that stands for it on a banner.
std::string HouseCardPicture(const std::string& card);
// Its "Title" or "Text".
Phrase HouseCardText(const std::string& card, const std::string& part);
