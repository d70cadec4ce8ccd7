#pragma once

#include "kit/goods/ContainerItemType.h"
#include "kit/widgets/pools/UIElementsPool.h"

class Image;
class Label;

// One item of a prize: its picture above its count. Take it from the pool of UI elements, or build it where it stays.
class PanePrizeItemView : public PoolableUIElement
{
public:
    static constexpr Vec2 Size{128, 152};

    static PanePrizeItemView& Build(Node& parent);

    void Setup(ContainerItemType itemType, int count);
    void Setup(std::string sprite, int count);

private:
    Ref<Image> _iconImage;
    Ref<Label> _countText;
};
