#include "game/widgets/Shapes.h"

Image& AddImage(Node& parent, const Place& place, std::string picture, Color tint)
{
    Node& node = parent.AddNode(picture, place);
    return node.Add<Image>(std::move(picture), tint);
}

Label& AddLabel(Node& parent, const Place& place, const TextStyle& style, std::string text, Color color, AlignX align)
{
    Node& node = parent.AddNode(text.empty() ? "Text" : text, place);
    auto& label = node.Add<Label>(std::move(text), style, color);
    label.SetAlign(align);
    return label;
}

ColorRect& AddColor(Node& parent, const Place& place, Color color)
{
    return parent.AddNode("Color", place).Add<ColorRect>(color);
}
