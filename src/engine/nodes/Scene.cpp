#include "engine/nodes/Scene.h"

#include "base/log/ExceptionLog.h"

#include <algorithm>

Scene::Scene(Container& container, Vec2 size) : _container(container), _root(std::make_unique<Node>(*this, "Scene"))
{
    _root->_isActiveInTree = true;
    _root->SetPlace(Place::Center(size));
}

Scene::~Scene()
{
    CallDestroy(*_root);
    _root->RetireAll();
}

void Scene::SetSize(Vec2 size)
{
    _root->SetSize(size);
}

void Scene::Create(Node& node)
{
    // A step may build further nodes.
    while (Create(node.FindAllInSubtree<Component>()))
        continue;
}

bool Scene::Create(const std::vector<Component*>& components)
{
    std::vector<Ref<Component>> fresh;
    for (Component* component : components)
        if (!component->_isCreated && !component->IsRetired())
            fresh.push_back(component);
    for (auto& component : fresh)
    {
        // An earlier component in the list may have created or destroyed this one.
        const bool isNew = component && !std::exchange(component->_isCreated, true);
        const auto construct = [&] { component->_construct(component->_node->GetContainer(), *component); };
        // Without its services a component would only fail again in each of its steps.
        if (!isNew || !Guarded(component->_traits->Name, construct))
            component = nullptr;
    }
    for (const auto& component : fresh)
        if (component)
            Guarded(component->_traits->Name, [&] { component->OnCreate(); });
    for (const auto& component : fresh)
    {
        if (!component)
            continue;
        component->_isReady = true;
        if (component->Draws())
            component->GetNode().MarkChanged();
        SetEnabled(*component, component->_node->IsActiveInTree());
    }
    return !fresh.empty();
}

void Scene::SetEnabled(Component& component, bool isEnabled)
{
    if (!component._isReady || component._isEnabled == isEnabled)
        return;
    component._isEnabled = isEnabled;
    const ComponentTraits& traits = *component._traits;
    const auto setStep = [&](StepList& list, bool isWanted)
    {
        if (isWanted)
            isEnabled ? list.Add(component) : list.Remove(component);
    };
    setStep(_updates, traits.HasUpdate);
    setStep(_lateUpdates, traits.HasLateUpdate);
    setStep(_appSteps, traits.HasAppSteps);
    if (isEnabled && traits.HasStart && !component._isStarted)
        _toStart.push_back(component);
    Guarded(traits.Name, [&] { isEnabled ? component.OnEnable() : component.OnDisable(); });
}

void Scene::CallDestroy(Node& node)
{
    for (Component* component : node.FindAllInSubtree<Component>())
    {
        SetEnabled(*component, false);
        if (std::exchange(component->_isReady, false))
            Guarded(component->_traits->Name, [&] { component->OnDestroy(); });
    }
}

void Scene::QueueCreate(Node& node)
{
    _toCreate.push_back(node);
    QueueResize(node);
}

void Scene::QueueResize(Node& node)
{
    QueueArrange(&node);
    QueueArrange(node.Parent());
    for (const auto& component : node.Components())
        if (component->_traits->HasResize)
            return _resized.push_back(node);
}

void Scene::QueueArrange(Node* node)
{
    if (!node)
        return;
    for (const auto& component : node->Components())
        if (component->_traits->HasArrange && !std::exchange(component->_needsArrange, true))
            _toArrange.push_back(*component);
}

void Scene::Start()
{
    while (!_toCreate.empty())
    {
        std::vector<Component*> added;
        for (const auto& node : std::exchange(_toCreate, {}))
            if (node)
                for (const auto& component : node->Components())
                    added.push_back(component.get());
        Create(added);
    }
    for (const auto& component : std::exchange(_toStart, {}))
    {
        if (!component || !component->_isEnabled || component->_isStarted)
            continue;
        component->_isStarted = true;
        Guarded(component->_traits->Name, [&] { component->OnStart(); });
    }
}

void Scene::Update(float seconds)
{
    _updates.Run(
        [seconds](Component& component)
        {
            if (!component.NeedsStart())
                component.OnUpdate(seconds);
        });
}

void Scene::LateUpdate()
{
    _lateUpdates.Run(
        [](Component& component)
        {
            if (!component.NeedsStart())
                component.OnLateUpdate();
        });
}

void Scene::Layout()
{
    LayoutWhere([](const Node&) { return true; });
}

void Scene::Layout(const Node& node)
{
    LayoutWhere([&node](const Node& other) { return &other == &node || other.IsDescendantOf(node); });
}

void Scene::LayoutWhere(const std::function<bool(const Node&)>& isWanted)
{
    // A component may react to its new size by changing others. If two of them never agree, the game must not hang.
    constexpr int maxRounds = 20;
    bool isDone = false;
    for (int round = 0; round < maxRounds && !isDone; ++round)
    {
        isDone = true;
        for (const auto& node : std::exchange(_resized, {}))
        {
            if (node && !isWanted(*node))
            {
                _resized.push_back(node);
                continue;
            }
            for (size_t i = 0; node && i < node->Components().size(); ++i)
            {
                Component& component = *node->Components()[i];
                if (!component._traits->HasResize)
                    continue;
                if (!component._isReady)
                {
                    // The component is told its size as soon as it is ready.
                    _resized.push_back(node);
                    break;
                }
                Guarded(component._traits->Name, [&] { component.OnResize(); });
                isDone = false;
            }
        }
        for (const auto& component : std::exchange(_toArrange, {}))
        {
            if (!component)
                continue;
            if (!component->_isCreated || !isWanted(component->GetNode()))
            {
                _toArrange.push_back(component);
                continue;
            }
            component->_needsArrange = false;
            Guarded(component->_traits->Name, [&] { component->OnArrange(); });
            isDone = false;
        }
    }
}

void Scene::EndFrame()
{
    std::exchange(_destroyedNodes, {}).clear();
}

void Scene::NotifyPause(bool isPaused)
{
    _appSteps.Run([isPaused](Component& component) { component.OnPause(isPaused); });
}

void Scene::NotifyFocus(bool hasFocus)
{
    _appSteps.Run([hasFocus](Component& component) { component.OnFocus(hasFocus); });
}

void Scene::NotifyQuit()
{
    _appSteps.Run([](Component& component) { component.OnQuit(); });
}

void Scene::StepList::Remove(const Component& component)
{
    const auto found = std::find(_components.begin(), _components.end(), &component);
    if (found == _components.end())
        return;
    if (_isRunning)
        *found = nullptr;
    else
        _components.erase(found);
}

void Scene::StepList::Run(const std::function<void(Component&)>& step)
{
    _isRunning = true;
    // Components that are added meanwhile wait for the next frame.
    const size_t count = _components.size();
    for (size_t i = 0; i < count; ++i)
        if (Component* component = _components[i])
            Guarded(component->_traits->Name, [&] { step(*component); });
    _isRunning = false;
    std::erase(_components, nullptr);
}
