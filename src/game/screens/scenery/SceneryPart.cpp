#include "game/screens/scenery/SceneryPart.h"

Image& AddSceneryPart(Node& parent, const SceneryPart& part)
{
    Node& node = parent.AddNode(part.Picture, Place::OnScreen(part.Box, part.From, part.To));
    node.SetRotation(-part.Turn);
    if (part.IsMirrored)
        node.SetScale({-1, 1});
    auto& image = node.Add<Image>(part.Picture, Color().WithAlpha(part.Opacity));
    image.SetRepeated(part.IsRepeated);
    return image;
}

void AddSceneryParts(Node& parent, std::span<const SceneryPart> parts)
{
    for (const SceneryPart& part : parts)
        AddSceneryPart(parent, part);
}
