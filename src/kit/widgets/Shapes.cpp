#include "kit/widgets/Shapes.h"

Image& AddImage(Node& parent, const Place& place, std::string picture, Color tint)
{
    Node& node = parent.AddNode(picture, place);
    return node.Add<Image>(std::move(picture), tint);
}

Label& AddLabel(Node& parent, const Place& place, const TextStyle& style, Phrase phrase, Color color, AlignX align)
{
    Node& node = parent.AddNode(phrase.IsEmpty() ? "Text" : phrase.Text(), place);
    auto& label = node.Add<Label>("", style, color);
    SetText(label, std::move(phrase));
    label.SetAlign(align);
    return label;
}

Label& AddParagraph(Node& parent, const Place& place, Phrase phrase, Color color)
{
    Label& label = AddLabel(parent, place, Style::Body, std::move(phrase), color);
    label.SetFit(TextFit::Paragraph);
    return label;
}

ColorRect& AddColorRect(Node& parent, const Place& place, Color color)
{
    return parent.AddNode("Color", place).Add<ColorRect>(color);
}
