#pragma once

#include "base/container/Container.h"
#include "base/objects/Object.h"
#include "engine/nodes/Node.h"

class Canvas;

// The behaviour or the look of a node. Its steps, the virtual functions below, are public, so that the engine can see
// which of them a class overrides. Only those are called.
//
// A component keeps the services that it needs as members: Service<A> _a. If it has a public method Construct, that is
// called when they are available, before all steps. Its parameters may be further services.
class Component : public Object
{
public:
    Node& GetNode() const { return *_node; }

    // Once, after everything that was built together with it has its services; also on inactive nodes.
    virtual void OnCreate() {}
    // Whenever the node becomes active or inactive in the tree.
    virtual void OnEnable() {}
    virtual void OnDisable() {}
    // Once, in the first frame in which the node is active, before its first update.
    virtual void OnStart() {}
    virtual void OnUpdate(float /*seconds*/) {}
    // After the tweens of the frame.
    virtual void OnLateUpdate() {}
    // In the layout pass after the size of the node has changed.
    virtual void OnResize() {}
    // In the layout pass after the size of the node, or number, order or sizes of its children have changed.
    virtual void OnArrange() {}
    virtual void OnDestroy() {}

    virtual void OnPause(bool /*isPaused*/) {}
    virtual void OnFocus(bool /*hasFocus*/) {}
    virtual void OnQuit() {}

    virtual void Draw(Canvas& /*canvas*/) {}
    // Whether its class draws at all.
    bool Draws() const;

    // Has its services and is active in the tree.
    bool IsEnabled() const { return _isEnabled; }

    // Components of the same node.
    template <class T>
    T* Find() const
    {
        return _node->Find<T>();
    }

private:
    friend class Node;
    friend class Scene;

    // Whether OnStart is still to be called. Until then, the component gets no updates.
    bool NeedsStart() const;

    Node* _node = nullptr;
    void (*_construct)(Container&, Component&) = nullptr;
    const struct ComponentTraits* _traits = nullptr;
    bool _isCreated = false;
    // Has its services and may take steps.
    bool _isReady = false;
    bool _isEnabled = false;
    bool _isStarted = false;
    bool _needsArrange = false;
};

// Which steps a class has. Calling only those keeps a frame of ten thousand components short.
struct ComponentTraits
{
    std::string_view Name;
    bool HasStart;
    bool HasUpdate;
    bool HasLateUpdate;
    bool HasResize;
    bool HasArrange;
    bool HasAppSteps;
    bool Draws;

    template <class T>
    static const ComponentTraits* Of()
    {
#define IS_OVERRIDDEN(step) !std::is_same_v<decltype(&T::step), decltype(&Component::step)>
        static constexpr ComponentTraits traits{
            TypeName<T>(),
            IS_OVERRIDDEN(OnStart),
            IS_OVERRIDDEN(OnUpdate),
            IS_OVERRIDDEN(OnLateUpdate),
            IS_OVERRIDDEN(OnResize),
            IS_OVERRIDDEN(OnArrange),
            IS_OVERRIDDEN(OnPause) || IS_OVERRIDDEN(OnFocus) || IS_OVERRIDDEN(OnQuit),
            IS_OVERRIDDEN(Draw)};
#undef IS_OVERRIDDEN
        return &traits;
    }
};

inline bool Component::NeedsStart() const
{
    return _traits->HasStart && !_isStarted;
}

inline bool Component::Draws() const
{
    return _traits->Draws;
}

template <class T, class... Args>
T& Node::Add(Args&&... args)
{
    static_assert(std::is_base_of_v<Component, T>);
    auto component = std::make_unique<T>(std::forward<Args>(args)...);
    T& result = *component;
    result._construct = [](Container& container, Component& self)
    { Injection::InjectServices(container, static_cast<T&>(self)); };
    result._traits = ComponentTraits::Of<T>();
    Adopt(std::move(component));
    return result;
}
