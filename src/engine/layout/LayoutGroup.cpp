#include "engine/layout/LayoutGroup.h"

#include "engine/layout/LayoutElement.h"

std::vector<Node*> LayoutGroup::Items() const
{
    std::vector<Node*> items;
    for (const auto& child : GetNode().Children())
    {
        const auto* element = child->Find<LayoutElement>();
        if (child->IsActive() && !(element && element->GetOptions().IsIgnored))
            items.push_back(child.get());
    }
    return items;
}

Vec2 LayoutGroup::SizeOf(const Node& item)
{
    const auto* element = item.Find<LayoutElement>();
    if (!element)
        return item.Size();
    const LayoutOptions& options = element->GetOptions();
    return {options.MinWidth.value_or(item.Size().X), options.MinHeight.value_or(item.Size().Y)};
}

void LayoutGroup::PlaceItem(Node& item, Vec2 corner, Vec2 size)
{
    const Vec2 pivot = item.GetPlace().Pivot;
    const Vec2 position{corner.X + pivot.X * size.X, -corner.Y - (1 - pivot.Y) * size.Y};
    const Place place{{0, 1}, {0, 1}, pivot, position, size};
    if (item.GetPlace() != place)
        item.SetPlace(place);
}
