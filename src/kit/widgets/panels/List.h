#pragma once

#include "engine/controls/ScrollView.h"
#include "engine/layout/LineGroup.h"
#include "engine/tweens/Sequence.h"

// Adds a scrolling list. Rows that are added to Content() are placed one below another and fill the whole width.
ScrollView& AddList(Node& parent, const Place& place, float spacing = 16, const Insets& margins = {});
// The same for a horizontal list: its items are placed side by side and fill the whole height.
ScrollView& AddHorizontalList(Node& parent, const Place& place, float spacing = 16, const Insets& margins = {});
// Scrolls until the item is at the upper edge of the list, or the end of the list is reached.
Sequence ScrollToView(ScrollView& list, const Node& item);
