#include "kit/effects/ItemCounterView.h"

ItemCounterView& ItemCounterView::Build(Node& parent, const Place& place)
{
    constexpr float textHeight = 56;
    Node& node = parent.AddNode("ItemCounter", place);
    auto& view = node.Add<ItemCounterView>();
    view._item = node.AddNode("Item", Place::Fill(0, 0, 0, textHeight));
    view._count = AddLabel(node, Place::BottomRow(textHeight), Style::Counter);
    return view;
}

Tween ItemCounterView::PlayAppearTextAnimation(int count, float duration)
{
    _count->SetText("×" + std::to_string(count));
    return Tween::Alpha(_count, 1, duration);
}
