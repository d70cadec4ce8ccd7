#include "engine/nodes/LayerOrder.h"

#include <algorithm>

namespace
{
int DepthOf(const Node& node)
{
    return node.Parent() ? DepthOf(*node.Parent()) + 1 : 0;
}

// Parents come before their children, and these in their order.
bool IsEarlierInTree(const Node* a, const Node* b)
{
    const int lead = DepthOf(*b) - DepthOf(*a);
    for (int i = lead; i > 0; --i)
        b = b->Parent();
    for (int i = lead; i < 0; ++i)
        a = a->Parent();
    if (a == b)
        return lead > 0;
    while (a->Parent() != b->Parent())
    {
        a = a->Parent();
        b = b->Parent();
    }
    return a->Index() < b->Index();
}
}

std::vector<Node*> FindLayers(Scene& scene)
{
    std::vector<Node*> layers;
    layers.reserve(scene.LayerNodes().size() + 1);
    FindLayers(scene, layers);
    return layers;
}

void FindLayers(Scene& scene, std::vector<Node*>& layers)
{
    layers.clear();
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
        return IsEarlierInTree(a, b);
    };
    std::sort(layers.begin(), layers.end(), isBehind);
}
