#pragma once

#include "engine/nodes/Component.h"
#include "engine/tweens/Tween.h"
#include "game/aquarium/AquariumsMetaInfo.h"

#include <string>

// Something in an aquarium that becomes visible once it is bought.
class BaseAquariumObjectView : public Component
{
public:
    explicit BaseAquariumObjectView(std::string previewSprite) : PreviewSprite(std::move(previewSprite)) {}

    // Its picture in the shop.
    const std::string PreviewSprite;
    const AquariumItemInfo& ItemInfo() const { return _itemInfo; }

    virtual void InitializeView(const AquariumItemInfo& itemInfo) { _itemInfo = itemInfo; }
    // Where it is in the world right now.
    virtual Vec2 ActualPosition() const = 0;

    Tween Show(bool isAnimated);
    Tween Hide(bool isAnimated);

private:
    AquariumItemInfo _itemInfo;
};

// A plant, a building or a treasure.
class StaticAquariumObjectView : public BaseAquariumObjectView
{
public:
    using BaseAquariumObjectView::BaseAquariumObjectView;

    Vec2 ActualPosition() const override { return GetNode().WorldCenter(); }
};
