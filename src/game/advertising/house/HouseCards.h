#pragma once

#include "kit/texts/Phrase.h"

class Node;

// Scenes, pictures and texts of the postcards, which are named "cove", "reef" and "deep".

// The scene that fills the screen.
void AddHouseScene(Node& parent, const std::string& card);
// The caption's distance from the lower edge, so that it does not cover what lies on the ground.
float HouseCaptionBottom(const std::string& card);
// The picture that represents the card on a banner.
std::string HouseCardPicture(const std::string& card);
// A text of the card; part is "Title" or "Text".
Phrase HouseCardText(const std::string& card, const std::string& part);
