#pragma once

#include "engine/controls/ScrollView.h"
#include "engine/layout/LineGroup.h"
#include "engine/tweens/Sequence.h"

// A list that scrolls. Its rows are added to Content() and stand one below another, across the whole width.
ScrollView& AddList(Node& parent, const Place& place, float spacing = 16, const Insets& margins = {});
// The same from left to right: its items stand side by side, across the whole height.
ScrollView& AddSidewaysList(Node& parent, const Place& place, float spacing = 16, const Insets& margins = {});
// Brings something in the list to its upper edge, as far as the list goes on below it.
Sequence ScrollToView(ScrollView& list, const Node& item);
