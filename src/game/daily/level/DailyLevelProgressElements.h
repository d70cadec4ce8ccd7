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
    // Spreads this many stars evenly over the ring, all unlit.
    void SetElementsCount(int count);
    void SetProgressElementsColor(Color color);
    // Lights the stars up to this fraction of the ring. elementAnimation is called for each new one, with its index.
    void UpdateProgressElements(float progress, const Callback<Image*, int>& elementAnimation = {});
    void ResetProgressElements();

private:
    std::vector<Ref<Image>> _progressImages;
    float _offsetFromCenter = 0;
    int _count = 0;
    int _litCount = 0;
};
