#pragma once

#include <string>

class Node;

// What the postcards show, by their names "cove", "reef" and "deep".

// The scene that fills the screen.
void AddHouseScene(Node& parent, const std::string& card);
// The one picture that stands for it on a banner.
std::string HouseCardPicture(const std::string& card);
// The key of its "Title" or "Text".
std::string HouseCardText(const std::string& card, const std::string& part);
