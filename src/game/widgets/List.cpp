#include "game/widgets/List.h"

ScrollView& AddList(Node& parent, const Place& place, float spacing, const Insets& margins)
{
    Node& node = parent.AddNode("List", place);
    Node& content = node.AddNode("Content", Place::TopRow(0));
    content.Add<VerticalGroup>(LineSettings{
        .Spacing = spacing, .Margins = margins, .Align = {0.5f, 0}, .FillsAcross = true, .FitsHeight = true});
    return node.Add<ScrollView>(content);
}
