#include "engine/input/TouchSearch.h"

#include "engine/input/ISwitchable.h"
#include "engine/input/PointerEvent.h"
#include "engine/input/TouchArea.h"
#include "engine/nodes/LayerOrder.h"

namespace
{
// Searches from front to back for the first target under the point. A small control also responds just outside its
// area, unless the point is on another control or closer to another one.
class Search
{
public:
    Search(Scene& scene, Vec2 point)
    {
        const std::vector<Node*> layers = FindLayers(scene);
        for (size_t i = layers.size(); i > 0 && !_found; --i)
        {
            Node& layer = *layers[i - 1];
            if (IsReached(layer, point))
                Visit(layer, layer.WorldToLocal(point), true);
        }
    }

    Node* Result() const { return _nearest && !(_found && _isControl) ? _nearest : _found; }

private:
    // A node that is scaled to zero, such as before it grows, would otherwise be found under every point.
    static bool IsTouchable(const Node& node)
    {
        return node.IsTouchable() && node.Scale().X != 0 && node.Scale().Y != 0;
    }

    // Masks and untouchable nodes above a layer apply to it as well.
    static bool IsReached(const Node& layer, Vec2 point)
    {
        for (const Node* node = layer.Parent(); node; node = node->Parent())
            if (!IsTouchable(*node) || (node->IsMask() && !node->Area().Contains(node->WorldToLocal(point))))
                return false;
        return true;
    }

    void Visit(Node& node, Vec2 point, bool isLayer = false)
    {
        if (!node.IsActive() || !IsTouchable(node) || (node.OwnLayer() && !isLayer))
            return;
        if (node.IsMask() && !node.Area().Contains(point))
            return;
        const auto& children = node.Children();
        for (size_t i = children.size(); i > 0 && !_found; --i)
            Visit(*children[i - 1], children[i - 1]->ToParent().Inverse() * point);
        if (!_found)
            Test(node, point);
    }

    void Test(Node& node, Vec2 point)
    {
        for (const auto& component : node.Components())
        {
            const auto* target = dynamic_cast<const ITouchTarget*>(component.get());
            if (!target || !component->IsEnabled() || !target->IsTouchTarget())
                continue;
            const Rect area = node.Area();
            const Vec2 reach = target->MinTouchSize();
            if (area.Contains(point))
            {
                _found = &node;
                _isControl = _isControl || reach != Vec2{};
                continue;
            }
            const Vec2 offset = point - area.Center();
            const Vec2 beside{std::abs(offset.X) - area.Width / 2, std::abs(offset.Y) - area.Height / 2};
            const float distance = Vec2{std::max(beside.X, 0.f), std::max(beside.Y, 0.f)}.Length();
            const bool isInReach = std::abs(offset.X) <= std::max(reach.X, area.Width) / 2 &&
                                   std::abs(offset.Y) <= std::max(reach.Y, area.Height) / 2;
            if (isInReach && (!_nearest || distance < _distance))
            {
                _nearest = &node;
                _distance = distance;
            }
        }
    }

    Node* _found = nullptr;
    bool _isControl = false;
    Node* _nearest = nullptr;
    float _distance = 0;
};

std::string PathTo(const Node& node)
{
    const Node* parent = node.Parent();
    return parent && parent->Parent() ? PathTo(*parent) + "/" + node.Name() : node.Name();
}

Node* FindClickHandler(Node* node)
{
    for (; node; node = node->Parent())
        if (node->Find<IPointerClick>() || node->Find<IPointerDown>())
            return node;
    return nullptr;
}
}

Node* TouchSearch::FindTarget(Scene& scene, Vec2 point)
{
    return Search(scene, point).Result();
}

std::string TouchSearch::WhyUntouchable(Node& node, const InputController& lock)
{
    const std::string name = PathTo(node);
    if (lock.IsLocked())
        return name + " cannot be touched while input is locked by " + lock.DescribeLockers().front();
    for (const Node* above = &node; above; above = above->Parent())
    {
        if (!above->IsActive())
            return name + " is hidden" + (above == &node ? "" : " with " + PathTo(*above));
        if (!above->IsTouchable())
            return name + " lets touches through" + (above == &node ? "" : " with " + PathTo(*above));
    }
    const Vec2 point = node.WorldCenter();
    Scene& scene = node.GetScene();
    if (!scene.Root().Area().Contains(point))
        return name + " lies outside the screen";
    for (const Node* above = node.Parent(); above; above = above->Parent())
        if (above->IsMask() && !above->Area().Contains(above->WorldToLocal(point)))
            return name + " lies outside the visible part of " + PathTo(*above);

    Node* target = FindTarget(scene, point);
    if (!target)
        return name + " does not answer to touches";
    Node* handler = FindClickHandler(target);
    const bool isOwn =
        target == &node || target->IsDescendantOf(node) || (handler && handler == FindClickHandler(&node));
    if (!isOwn)
        return name + " is covered by " + PathTo(*target);
    if (!handler)
        return name + " does not answer to touches";
    const auto* control = handler->Find<ISwitchable>();
    return control && !control->IsInteractable() ? name + " is switched off" : "";
}
