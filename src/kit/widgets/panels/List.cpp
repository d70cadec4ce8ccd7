#include "kit/widgets/panels/List.h"

ScrollView& AddList(Node& parent, const Place& place, float spacing, const Insets& margins)
{
    Node& node = parent.AddNode("List", place);
    Node& content = node.AddNode("Content", Place::TopRow(0));
    content.Add<VerticalGroup>(LineSettings{
        .Spacing = spacing, .Margins = margins, .Align = {0.5f, 0}, .FillsAcross = true, .FitsHeight = true});
    return node.Add<ScrollView>(content);
}

ScrollView& AddHorizontalList(Node& parent, const Place& place, float spacing, const Insets& margins)
{
    Node& node = parent.AddNode("List", place);
    Node& content = node.AddNode("Content", {{0, 0}, {0, 1}, {0, 0.5f}, {}, {}});
    content.Add<HorizontalGroup>(LineSettings{
        .Spacing = spacing, .Margins = margins, .Align = {0, 0.5f}, .FillsAcross = true, .FitsWidth = true});
    return node.Add<ScrollView>(content, ScrollView::Axis::Horizontal);
}

Sequence ScrollToView(ScrollView& list, const Node& item)
{
    constexpr float duration = 0.5f;
    const Node& content = list.Content();
    const float hidden = content.Size().Y - list.GetNode().Size().Y;
    Sequence sequence;
    if (hidden <= 0)
        return sequence;
    const float above = content.Area().Top() - content.WorldToLocal(item.ToWorld() * Vec2{0, item.Area().Top()}).Y;
    const auto read = [](ScrollView& view) { return view.NormalizedPosition().Y; };
    const float target = 1 - std::clamp(above / hidden, 0.f, 1.f);
    sequence.Append(Tween::Value(&list, read, target, duration, &ScrollView::SetVerticalPosition));
    return sequence;
}
