#pragma once

#include "base/container/Container.h"
#include "engine/nodes/Node.h"

#include <functional>
#include <memory>
#include <vector>

// A tree of nodes and the steps that its components take in each frame.
class Scene : public Object
{
public:
    // Components of the scene find their services in the container; it must live longer than the scene.
    Scene(Container& container, Vec2 size);
    ~Scene() override;

    // As large as the screen, its pivot in the middle.
    Node& Root() { return *_root; }
    void SetSize(Vec2 size);

    // Calls T::Build below the parent, then gives all new components their services, creates and enables them. Nodes
    // that are merely added are created in the next frame.
    template <class T, class... Args>
    T& Create(Node& parent, Args&&... args)
    {
        T& result = T::Build(parent, std::forward<Args>(args)...);
        Create(result.GetNode());
        return result;
    }
    void Create(Node& node);

    // The phases of a frame, in this order.
    void Start();
    void Update(float seconds);
    void LateUpdate();
    void Layout();
    // Lays out one node and everything below it immediately, so that it can be measured.
    void Layout(const Node& node);
    // Frees what was destroyed.
    void EndFrame();

    void NotifyPause(bool isPaused);
    void NotifyFocus(bool hasFocus);
    void NotifyQuit();

    // All nodes with their own layer, in no particular order. FindLayers sorts them.
    const std::vector<Node*>& LayerNodes() const { return _layerNodes; }

private:
    friend class Node;

    // Components that take a step in each frame. They may leave and join while the list is walked through.
    class StepList
    {
    public:
        void Add(Component& component) { _components.push_back(&component); }
        void Remove(const Component& component);
        void Run(const std::function<void(Component&)>& step);

    private:
        std::vector<Component*> _components;
        bool _isRunning = false;
    };

    // Called by nodes when they have changed.
    void QueueCreate(Node& node);
    void QueueResize(Node& node);
    void QueueArrange(Node* node);
    void LayoutWhere(const std::function<bool(const Node&)>& isWanted);
    void SetEnabled(Component& component, bool isEnabled);
    void CallDestroy(Node& node);

    // Gives new components their services, then creates and enables them. Returns whether there were any.
    bool Create(const std::vector<Component*>& components);

    Container& _container;
    std::vector<Node*> _layerNodes;
    std::vector<std::unique_ptr<Node>> _destroyedNodes;
    std::vector<Ref<Node>> _toCreate;
    std::vector<Ref<Node>> _resized;
    std::vector<Ref<Component>> _toArrange;
    std::vector<Ref<Component>> _toStart;
    StepList _updates;
    StepList _lateUpdates;
    StepList _appSteps;
    std::unique_ptr<Node> _root;
};
