#pragma once

#include "engine/tweens/Tween.h"
#include "kit/widgets/Shapes.h"

// A place to which a prize flies, with a number below it that appears after the arrival.
class ItemCounterView : public Component
{
public:
    static ItemCounterView& Build(Node& parent, const Place& place);

    // The world position where the prize lands.
    Vec2 ItemViewPosition() const { return _item->WorldPosition(); }
    Tween PlayAppearTextAnimation(int count, float duration);

    void OnEnable() override { _count->SetAlpha(0); }

private:
    Ref<Node> _item;
    Ref<Label> _count;
};
