#pragma once

#include "game/screens/navigation/NavBarMenuElementType.h"

class Node;

// Adds the scenery behind a page of the navigation bar. With hasList there are no boats, which would show between the
// cards of the list.
void AddPageBackground(Node& parent, NavBarMenuElementType page, bool hasList = false);
