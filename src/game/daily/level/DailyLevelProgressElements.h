#pragma once

#include "base/events/Callback.h"
#include "base/geometry/Color.h"
#include "engine/nodes/Component.h"

class Image;

// The stars on the ring of a daily level; the last one stands at the top.
class DailyLevelProgressElements : public Component
{
public:
    static DailyLevelProgressElements& Build(Node& ring, float offsetFromCenter, float size);

    int ElementsCount() const { return _count; }
    // Spreads so many over the ring, all unlit.
    void SetElementsCount(int count);
    void SetProgressElementsColor(Color color);
    // Lights those that this part of the ring has reached. The listener gets each new one, and its number from 0.
    void UpdateProgressElements(float progress, const Callback<Image*, int>& elementAnimation = {});
    void ResetProgressElements();

private:
    std::vector<Ref<Image>> _progressImages;
    float _offsetFromCenter = 0;
    int _count = 0;
    int _litCount = 0;
};
