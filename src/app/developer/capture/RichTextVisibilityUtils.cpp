#include "app/developer/capture/RichTextVisibilityUtils.h"

#include "engine/drawing/text/Label.h"
#include "engine/input/TouchSearch.h"
#include "engine/nodes/LayerOrder.h"

namespace
{
void ListInDrawingOrder(const Node& node, std::vector<const Node*>& order)
{
    order.push_back(&node);
    for (const auto& child : node.Children())
        if (child->IsActive() && !child->OwnLayer())
            ListInDrawingOrder(*child, order);
}

bool IsDrawnBefore(const Node& first, const Node& second)
{
    std::vector<const Node*> order;
    for (const Node* layer : FindLayers(first.GetScene()))
        ListInDrawingOrder(*layer, order);
    return std::ranges::find(order, &first) < std::ranges::find(order, &second);
}

bool CoversPoint(const Node& node, Vec2 point)
{
    return node.Area().Contains(node.WorldToLocal(point));
}
}

Vec2 RichTextVisibilityUtils::GetViewportPosition(const Label& text)
{
    const Rect screen = text.GetNode().GetScene().Root().Area();
    const Vec2 middle = text.GetNode().WorldCenter();
    return {(middle.X - screen.X) / screen.Width, (middle.Y - screen.Y) / screen.Height};
}

bool RichTextVisibilityUtils::IsVisibleOnScreen(const Label& text)
{
    return text.Alpha() > 0.001f && text.GetNode().IsActiveInTree() && IsCanvasEnabled(text);
}

bool RichTextVisibilityUtils::IsCanvasEnabled(const Label& text)
{
    for (const Node* node = &text.GetNode(); node; node = node->Parent())
        if (node->Opacity() < 0.9f || node->Scale().Length() < 1e-5f ||
            (node->OwnLayer() && node->OwnLayer()->Id == Layer::NavBarHidden))
            return false;
    return true;
}

bool RichTextVisibilityUtils::IsRaycastReachable(const Label& text)
{
    const Node& node = text.GetNode();
    const Vec2 point = node.WorldCenter();
    for (const Node* above = node.Parent(); above; above = above->Parent())
        if ((above->IsMask() || !above->Parent()) && !CoversPoint(*above, point))
            return false;
    const Node* target = TouchSearch::FindTarget(node.GetScene(), point);
    if (!target || !IsDrawnBefore(node, *target))
        return true;
    // A small control also responds to touches just outside its area. That does not hide the texts next to it.
    return !CoversPoint(*target, point) && node.IsDescendantOf(*target->Parent());
}
