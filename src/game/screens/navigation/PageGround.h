#pragma once

#include "game/screens/navigation/NavBarMenuElementType.h"

class Node;

// What lies behind everything on a page of the navigation bar. Behind a list nothing peeps out between its cards.
void AddPageGround(Node& parent, NavBarMenuElementType page, bool hasList = false);
