#pragma once

#include "base/container/Injection.h"
#include "base/container/TypeId.h"
#include "base/objects/Ref.h"
#include "engine/nodes/Layer.h"
#include "engine/nodes/Place.h"

#include <cstdint>
#include <memory>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

class Component;
class Scene;

// Canvas units in a world unit. Configuration records and Tween::Jump use world units for the distances of flying
// things.
constexpr float WorldUnit = 100;

// A thing in the tree of a scene. Its parent owns it, and it owns its components; everybody else holds a Ref. Positions
// are in canvas units with y up. Children are drawn in their order, so the last one is on top.
class Node final : public Object
{
public:
    Node(Scene& scene, std::string name);
    ~Node() override;

    const std::string& Name() const { return _name; }
    void SetName(std::string name) { _name = std::move(name); }
    Scene& GetScene() const { return _scene; }

    // --- tree ---
    Node& AddNode(std::string name, const Place& place = Place::Fill());
    Node* Parent() const { return _parent; }
    const std::vector<std::unique_ptr<Node>>& Children() const { return _children; }
    bool IsDescendantOf(const Node& ancestor) const;

    size_t Index() const;
    // Beyond the end means last.
    void SetIndex(size_t index);
    void MoveToFront() { SetIndex(SIZE_MAX); }
    void MoveToBack() { SetIndex(0); }

    enum class Keep
    {
        Pose,        // place, size, rotation and scale within the parent
        ScreenPlace, // where it is seen now
    };
    void SetParent(Node& parent, Keep keep = Keep::Pose);
    // The parent to which the node belongs while it is a guest under another one; otherwise null. At first, that is the
    // parent under which it was built.
    Node* OriginalParent() const { return _originalParent.Get() == _parent ? nullptr : _originalParent.Get(); }
    // From now on, the node belongs to its current parent.
    void KeepNewParent() { _originalParent = nullptr; }

    // Makes the layout groups of this node arrange its children again in the next layout pass.
    void RequestArrange();

    // The first node below this one with that name or path of names ("NavBar/Dive"), inactive ones included.
    Node* FindNode(std::string_view path) const;

    // All references to the node become empty at once. Its memory is freed at the end of the frame.
    void Destroy();
    void DestroyChildren();

    // --- components ---
    template <class T, class... Args>
    T& Add(Args&&... args);

    const std::vector<std::unique_ptr<Component>>& Components() const { return _components; }

    // The first component on this node that has this class or interface.
    template <class T>
    T* Find() const;
    // The nearest such component above this node, starting with the parent.
    template <class T>
    T* FindInAncestors() const;
    // All such components on this node and below, depth first, even on inactive nodes.
    template <class T>
    std::vector<T*> FindAllInSubtree() const;
    template <class T>
    T* FindInSubtree() const;

    // --- active ---
    void SetActive(bool isActive);
    bool IsActive() const { return _isActive; }
    bool IsActiveInTree() const { return _isActiveInTree; }

    // --- pose ---
    const Place& GetPlace() const { return _place; }
    void SetPlace(const Place& place);
    Vec2 Position() const { return _place.Position; }
    void SetPosition(Vec2 position);
    void SetAnchors(Vec2 min, Vec2 max);
    void SetPivot(Vec2 pivot);
    Vec2 SizeDelta() const { return _place.SizeDelta; }
    void SetSizeDelta(Vec2 sizeDelta);
    // Sets the resulting size, whatever the anchors are.
    void SetSize(Vec2 size);
    Vec2 Size() const { return _size; }
    // The node's own rectangle; its pivot is the origin.
    Rect Area() const;

    Vec2 Scale() const { return _scale; }
    void SetScale(Vec2 scale);
    void SetScale(float scale) { SetScale(Vec2{scale, scale}); }
    // Degrees, counter-clockwise; reads back as set.
    float Rotation() const { return _rotation; }
    void SetRotation(float degrees);

    // From the node's coordinates to those of its parent, or to world coordinates, whose origin is the middle of the
    // screen.
    Transform ToParent() const;
    Transform ToWorld() const;
    Vec2 WorldPosition() const { return ToWorld().Origin; }
    // The middle of its rectangle, wherever the pivot is.
    Vec2 WorldCenter() const { return ToWorld() * Area().Center(); }
    void SetWorldPosition(Vec2 position);
    Vec2 WorldToLocal(Vec2 point) const { return ToWorld().Inverse() * point; }

    // --- looks that go down the tree ---
    // Multiplies the opacity of everything below without changing it.
    float Opacity() const { return _opacity; }
    void SetOpacity(float opacity);
    // Everything below loses its colours, for example when it is locked or switched off.
    bool IsGrey() const { return _isGrey; }
    void SetGrey(bool isGrey);
    // If false, touches pass through this node and everything below it.
    bool IsTouchable() const { return _isTouchable; }
    void SetTouchable(bool isTouchable) { _isTouchable = isTouchable; }
    // Cuts off what lies outside the node's area.
    bool IsMask() const { return _isMask; }
    void SetMask(bool isMask);
    // For scenery: it is kept as one picture until something below it changes. Nothing in it should respond to touches.
    bool IsCachedAsPicture() const { return _isCachedAsPicture; }
    void SetCachedAsPicture(bool isCachedAsPicture);

    // Puts this node and everything below it into another layer than its parent, for drawing and for touches.
    struct LayerPlace
    {
        Layer Id;
        int Order = 0;
        bool operator==(const LayerPlace&) const = default;
    };
    const std::optional<LayerPlace>& OwnLayer() const { return _layer; }
    void SetLayer(Layer layer, int order = 0);
    void ClearLayer();

    // Services of everything below come from this container.
    void SetContainer(Container& container) { _container = &container; }
    Container& GetContainer() const;

    // Call this when something visible has changed, so that the node is drawn again.
    void MarkChanged();
    bool HasChanged() const { return _hasChanged; }
    // Call this after the node was drawn.
    void ClearChanged() { _hasChanged = false; }

private:
    friend class Scene;

    void Adopt(std::unique_ptr<Component> component);
    std::unique_ptr<Node> Release(Node& child);
    void Attach(std::unique_ptr<Node> child);
    // The place within the parent from which the node's position is measured.
    Vec2 AnchorPoint() const;
    void UpdateSize();
    void UpdateActive();
    // Marks only the parent: the node itself looks as before, so a cached picture of it remains valid.
    void MarkMoved();
    void RetireAll();

    template <class T>
    static T* As(Component& component);
    template <class T, class Visit>
    bool VisitSubtree(const Visit& visit) const;

    Scene& _scene;
    std::string _name;
    Node* _parent = nullptr;
    Ref<Node> _originalParent;
    std::vector<std::unique_ptr<Node>> _children;
    std::vector<std::unique_ptr<Component>> _components;
    Container* _container = nullptr;

    Place _place;
    Vec2 _size;
    Vec2 _scale{1, 1};
    float _rotation = 0;
    float _opacity = 1;
    std::optional<LayerPlace> _layer;
    bool _isActive = true;
    bool _isActiveInTree = false;
    bool _isBeingDestroyed = false;
    bool _isTouchable = true;
    bool _isGrey = false;
    bool _isMask = false;
    bool _isCachedAsPicture = false;
    bool _hasChanged = false;
};

#include "engine/nodes/Component.h"

template <class T>
T* Node::As(Component& component)
{
    if constexpr (std::is_same_v<T, Component>)
        return &component;
    else
        return dynamic_cast<T*>(&component);
}

template <class T>
T* Node::Find() const
{
    for (const auto& component : _components)
        if (T* found = As<T>(*component))
            return found;
    return nullptr;
}

template <class T>
T* Node::FindInAncestors() const
{
    for (const Node* node = _parent; node; node = node->_parent)
        if (T* found = node->Find<T>())
            return found;
    return nullptr;
}

// Calls visit for each match until it returns true.
template <class T, class Visit>
bool Node::VisitSubtree(const Visit& visit) const
{
    for (const auto& component : _components)
        if (T* found = As<T>(*component))
            if (visit(*found))
                return true;
    for (const auto& child : _children)
        if (child->VisitSubtree<T>(visit))
            return true;
    return false;
}

template <class T>
std::vector<T*> Node::FindAllInSubtree() const
{
    std::vector<T*> result;
    VisitSubtree<T>([&](T& found) { return result.push_back(&found), false; });
    return result;
}

template <class T>
T* Node::FindInSubtree() const
{
    T* result = nullptr;
    VisitSubtree<T>([&](T& found) { return result = &found, true; });
    return result;
}
