#pragma once

#include "game/screens/navigation/NavBarMenuElementType.h"

class Node;

// What lies behind everything on a page of the navigation bar.
void AddPageGround(Node& parent, NavBarMenuElementType page);
