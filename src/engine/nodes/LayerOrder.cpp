#include "engine/nodes/LayerOrder.h"

#include <algorithm>

namespace
{
// Indexes from the root down to the node.
std::vector<size_t> PathOf(const Node& node)
{
    std::vector<size_t> path;
    for (const Node* step = &node; step->Parent(); step = step->Parent())
        path.push_back(step->Index());
    std::reverse(path.begin(), path.end());
    return path;
}
}

std::vector<Node*> FindLayers(Scene& scene)
{
    std::vector<Node*> layers;
    if (!scene.Root().OwnLayer())
        layers.push_back(&scene.Root());
    for (Node* node : scene.LayerNodes())
        if (node->IsActiveInTree())
            layers.push_back(node);
    const auto isBehind = [](const Node* a, const Node* b)
    {
        const auto placeA = a->OwnLayer().value_or(Node::LayerPlace{Layer::Default});
        const auto placeB = b->OwnLayer().value_or(Node::LayerPlace{Layer::Default});
        if (placeA.Id != placeB.Id)
            return placeA.Id < placeB.Id;
        if (placeA.Order != placeB.Order)
            return placeA.Order < placeB.Order;
        return PathOf(*a) < PathOf(*b);
    };
    std::sort(layers.begin(), layers.end(), isBehind);
    return layers;
}
