#pragma once

#include "engine/tweens/Tween.h"
#include "kit/widgets/Shapes.h"

// A place for something that was won, with its number below. The number appears when the thing has arrived.
class ItemCounterView : public Component
{
public:
    static ItemCounterView& Build(Node& parent, const Place& place);

    // Where the thing lands in the world.
    Vec2 ItemViewPosition() const { return _item->WorldPosition(); }
    Tween PlayAppearTextAnimation(int count, float duration);

    void OnEnable() override { _count->SetAlpha(0); }

private:
    Ref<Node> _item;
    Ref<Label> _count;
};
