#pragma once

#include "engine/drawing/pictures/Image.h"
#include "engine/nodes/Component.h"
#include "kit/look/Colors.h"

// The header of the calendar's sheet. It is greener for months that are over.
class CalendarNavigatorView : public Component
{
public:
    void SetPanelViewState(bool isCurrentMonth)
    {
        Find<Image>()->SetColor(isCurrentMonth ? Colors::White : Colors::ShopWaves[0]);
    }
};
