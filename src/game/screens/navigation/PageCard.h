#pragma once

#include "engine/controls/Button.h"
#include "engine/drawing/text/Label.h"

struct NavBarTab;

// A card in the middle of a page on which there is nothing to do: its picture, its name and the way back to the cove.
struct PageCard
{
    // Null unless the page is locked.
    Label* Message;
    Button& Back;
};

PageCard AddPageCard(Node& parent, const NavBarTab& tab, bool isLocked);
