#pragma once

#include "engine/drawing/pictures/Image.h"
#include "engine/nodes/Component.h"
#include "kit/look/Colors.h"

// The head of the calendar's sheet, on its node: a month that is over has a greener one.
class CalendarNavigatorView : public Component
{
public:
    void SetPanelViewState(bool isCurrentMonth)
    {
        Find<Image>()->SetColor(isCurrentMonth ? Colors::White : Colors::ShopWaves[0]);
    }
};
