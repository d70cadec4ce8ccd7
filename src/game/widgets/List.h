#pragma once

#include "engine/controls/ScrollView.h"
#include "engine/layout/LineGroup.h"

// A list that scrolls. Its rows are added to Content() and stand one below another, across the whole width.
ScrollView& AddList(Node& parent, const Place& place, float spacing = 16, const Insets& margins = {});
