#include "engine/nodes/Node.h"

#include "engine/nodes/Scene.h"

#include <algorithm>

namespace
{
// The node and everything below it, with all components.
void ListObjects(Node& node, std::vector<Object*>& objects)
{
    objects.push_back(&node);
    for (const auto& component : node.Components())
        objects.push_back(component.get());
    for (const auto& child : node.Children())
        ListObjects(*child, objects);
}
}

Node::Node(Scene& scene, std::string name) : _scene(scene), _name(std::move(name)) {}

Node::~Node()
{
    if (_layer)
        std::erase(_scene._layerNodes, this);
}

Node& Node::AddNode(std::string name, const Place& place)
{
    auto child = std::make_unique<Node>(_scene, std::move(name));
    child->_place = place;
    Node& result = *child;
    Attach(std::move(child));
    return result;
}

bool Node::IsDescendantOf(const Node& ancestor) const
{
    for (const Node* node = _parent; node; node = node->_parent)
        if (node == &ancestor)
            return true;
    return false;
}

size_t Node::Index() const
{
    if (!_parent)
        return 0;
    const auto& siblings = _parent->_children;
    return std::find_if(siblings.begin(), siblings.end(), [this](const auto& node) { return node.get() == this; }) -
           siblings.begin();
}

void Node::SetIndex(size_t index)
{
    if (!_parent)
        return;
    auto& siblings = _parent->_children;
    const size_t from = Index();
    const size_t to = std::min(index, siblings.size() - 1);
    if (from == to)
        return;
    if (from < to)
        std::rotate(siblings.begin() + from, siblings.begin() + from + 1, siblings.begin() + to + 1);
    else
        std::rotate(siblings.begin() + to, siblings.begin() + from, siblings.begin() + from + 1);
    _scene.QueueArrange(_parent);
    _parent->MarkChanged();
}

void Node::SetParent(Node& parent, Keep keep)
{
    // A destroyed node cannot return to the tree.
    if (!_parent || &parent == _parent)
        return;
    if (&parent == this || parent.IsDescendantOf(*this))
        throw std::logic_error(_name + " cannot lie within itself");
    if (!_originalParent)
        _originalParent = _parent;
    const Transform world = ToWorld();
    const Vec2 size = _size;
    float turn = 0;
    Vec2 scale{1, 1};
    for (const Node* node = _parent; node; node = node->_parent)
    {
        turn += node->_rotation;
        scale = scale * node->_scale;
    }
    parent.Attach(_parent->Release(*this));
    if (keep == Keep::Pose)
        return;
    for (const Node* node = _parent; node; node = node->_parent)
    {
        turn -= node->_rotation;
        scale = {scale.X / node->_scale.X, scale.Y / node->_scale.Y};
    }
    SetSize(size);
    SetRotation(_rotation + turn);
    SetScale(_scale * scale);
    SetWorldPosition(world.Origin);
}

void Node::RequestArrange()
{
    _scene.QueueArrange(this);
}

Node* Node::FindNode(std::string_view path) const
{
    const size_t slash = path.find('/');
    const std::string_view name = path.substr(0, slash);
    for (const auto& child : _children)
    {
        if (child->_name == name)
        {
            if (slash == path.npos)
                return child.get();
            if (Node* found = child->FindNode(path.substr(slash + 1)))
                return found;
        }
        if (Node* found = child->FindNode(path))
            return found;
    }
    return nullptr;
}

void Node::Destroy()
{
    // One of the last steps of a component may call Destroy again.
    if (IsRetired() || !_parent || std::exchange(_isBeingDestroyed, true))
        return;
    SetActive(false);
    _scene.CallDestroy(*this);
    RetireAll();
    _scene._destroyedNodes.push_back(_parent->Release(*this));
}

void Node::DestroyChildren()
{
    // Destroying one child may destroy others, or call this function again.
    for (size_t i = _children.size(); i > 0; --i)
        if (i <= _children.size())
            _children[i - 1]->Destroy();
}

void Node::RetireAll()
{
    // Listed first: Retire continues whoever waits for a task of the object, and that code may change the tree.
    std::vector<Object*> objects;
    ListObjects(*this, objects);
    for (Object* object : objects)
        object->Retire();
}

void Node::Adopt(std::unique_ptr<Component> component)
{
    component->_node = this;
    _components.push_back(std::move(component));
    _scene.QueueCreate(*this);
    MarkChanged();
}

std::unique_ptr<Node> Node::Release(Node& child)
{
    const auto place = _children.begin() + child.Index();
    std::unique_ptr<Node> released = std::move(*place);
    _children.erase(place);
    child._parent = nullptr;
    _scene.QueueArrange(this);
    MarkChanged();
    return released;
}

void Node::Attach(std::unique_ptr<Node> child)
{
    Node& node = *child;
    node._parent = this;
    _children.push_back(std::move(child));
    _scene.QueueArrange(this);
    node.UpdateSize();
    node.UpdateActive();
    node._hasChanged = false;
    node.MarkChanged();
}

void Node::SetActive(bool isActive)
{
    if (_isActive == isActive)
        return;
    _isActive = isActive;
    UpdateActive();
    _scene.QueueArrange(_parent);
    if (_parent)
        _parent->MarkChanged();
}

void Node::UpdateActive()
{
    const bool isActiveInTree = _isActive && !_isBeingDestroyed && (!_parent || _parent->_isActiveInTree);
    if (_isActiveInTree == isActiveInTree)
        return;
    _isActiveInTree = isActiveInTree;
    // By index: a step may add components and children.
    for (size_t i = 0; i < _components.size() && _isActiveInTree == isActiveInTree; ++i)
        _scene.SetEnabled(*_components[i], isActiveInTree);
    for (size_t i = 0; i < _children.size() && _isActiveInTree == isActiveInTree;)
    {
        const Node* child = _children[i].get();
        _children[i]->UpdateActive();
        // If a step has removed nodes from the list, starts over. Nodes that are already up to date are not notified
        // twice.
        const bool isInPlace = i < _children.size() && _children[i].get() == child;
        i = isInPlace ? i + 1 : 0;
    }
}

void Node::SetOpacity(float opacity)
{
    // Limited, because the easing of a tween may overshoot.
    opacity = std::clamp(opacity, 0.f, 1.f);
    if (_opacity == opacity)
        return;
    _opacity = opacity;
    MarkMoved();
}

void Node::SetGrey(bool isGrey)
{
    if (std::exchange(_isGrey, isGrey) != isGrey)
        MarkChanged();
}

void Node::SetMask(bool isMask)
{
    _isMask = isMask;
    MarkChanged();
}

void Node::SetCachedAsPicture(bool isCachedAsPicture)
{
    _isCachedAsPicture = isCachedAsPicture;
    MarkChanged();
}

void Node::SetLayer(Layer layer, int order)
{
    if (!_layer)
        _scene._layerNodes.push_back(this);
    _layer = LayerPlace{layer, order};
    MarkChanged();
}

void Node::ClearLayer()
{
    if (!_layer)
        return;
    std::erase(_scene._layerNodes, this);
    _layer.reset();
    MarkChanged();
}

Container& Node::GetContainer() const
{
    for (const Node* node = this; node; node = node->_parent)
        if (node->_container)
            return *node->_container;
    return _scene._container;
}

void Node::MarkMoved()
{
    if (_isActive)
        (_parent ? _parent : this)->MarkChanged();
}

void Node::MarkChanged()
{
    for (Node* node = this; node && !node->_hasChanged; node = node->_parent)
    {
        node->_hasChanged = true;
        // A hidden node does not change what is visible above it. It stays marked, so that it is drawn again once it is
        // shown.
        if (!node->_isActive)
            return;
    }
}
