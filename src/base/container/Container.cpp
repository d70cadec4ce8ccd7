#include "base/container/Container.h"

#include "base/log/ExceptionLog.h"

#include <utility>

Container::Binding& Container::Binding::Eager()
{
    IsEager = true;
    return *this;
}

Container::Container(std::string name, Container* parent)
    : _name(std::move(name)),
      _parent(parent),
      _creating(parent ? parent->_creating : std::make_shared<std::vector<std::string_view>>())
{
}

Container::~Container()
{
    Dispose();
}

Container& Container::AddChild(std::string name)
{
    return *_children.emplace_back(std::make_unique<Container>(std::move(name), this));
}

void* Container::Get(TypeId type)
{
    void* found = TryGet(type);
    if (!found)
        throw MissingBinding("no binding in container " + _name + " for " + DependencyChainTo(type->Name));
    return found;
}

void* Container::TryGet(TypeId type)
{
    if (type == TypeIdOf<Container>())
        return this;
    void* found = nullptr;
    for (Container* container = this; container && !found; container = container->_parent)
        found = container->FindOwn(type);
    return found;
}

void* Container::FindOwn(TypeId type)
{
    const auto own = _byContract.find(type);
    if (own != _byContract.end())
        return Resolve(*own->second.front(), type);
    const auto exported = _exports.find(type);
    return exported != _exports.end() ? exported->second.front()->FindOwn(type) : nullptr;
}

void Container::FindAll(TypeId type, const std::function<void(void*)>& add)
{
    for (Container* container = this; container; container = container->_parent)
        container->FindAllOwn(type, add);
}

void Container::FindAllOwn(TypeId type, const std::function<void(void*)>& add)
{
    const auto own = _byContract.find(type);
    if (own != _byContract.end())
        for (Binding* binding : own->second)
            add(Resolve(*binding, type));
    const auto exported = _exports.find(type);
    if (exported != _exports.end())
        for (Container* child : exported->second)
            child->FindAllOwn(type, add);
}

void* Container::Resolve(Binding& binding, TypeId type)
{
    void* instance = Instance(binding);
    for (const Binding::Contract& contract : binding.Contracts)
        if (contract.Type == type)
            return contract.Cast(instance);
    return nullptr;
}

void* Container::Instance(Binding& binding)
{
    // An object that does not have all its services yet is only given to objects that are created in the meantime.
    if (binding.Instance && (!binding.InjectServices || binding.IsBeingCreated))
        return binding.Instance;
    if (binding.IsBeingCreated)
        throw MissingBinding(
            "constructors in container " + _name + " need each other: " + DependencyChainTo(binding.Name) +
            "; let one of them keep the other as a Service member");
    binding.IsBeingCreated = true;
    _creating->push_back(binding.Name);
    // Cleans up even when a constructor throws.
    const std::shared_ptr<void> end(
        nullptr,
        [&](void*)
        {
            _creating->pop_back();
            binding.IsBeingCreated = false;
        });
    if (!binding.Instance)
        binding.Instance = binding.Create(*this);
    if (binding.InjectServices)
        binding.InjectServices(*this, binding.Instance);
    binding.InjectServices = nullptr;
    return binding.Instance;
}

std::string Container::DependencyChainTo(std::string_view name) const
{
    std::string path;
    for (const std::string_view step : *_creating)
        path += std::string(step) + " -> ";
    return path + std::string(name);
}

void Container::Start()
{
    if (std::exchange(_isStarted, true))
        return;
    for (size_t i = 0; i < _children.size(); ++i)
        _children[i]->Start();
    for (size_t i = 0; i < _bindings.size(); ++i)
        if (_bindings[i]->IsEager || _bindings[i]->HasHooks)
            Instance(*_bindings[i]);
    std::vector<IInitializable*> initializables;
    for (const auto& binding : _bindings)
    {
        if (!binding->HasHooks)
            continue;
        if (IInitializable* hook = binding->AsInitializable(binding->Instance))
            initializables.push_back(hook);
        if (ITickable* hook = binding->AsTickable(binding->Instance))
            _tickables.push_back(hook);
        if (ILateTickable* hook = binding->AsLateTickable(binding->Instance))
            _lateTickables.push_back(hook);
    }
    for (IInitializable* hook : initializables)
        Guarded("Initialize", [&] { hook->Initialize(); });
}

void Container::CreateAll()
{
    for (const auto& child : _children)
        child->CreateAll();
    for (size_t i = 0; i < _bindings.size(); ++i)
        Instance(*_bindings[i]);
}

void Container::Tick()
{
    for (size_t i = 0; i < _tickables.size(); ++i)
        Guarded("Tick", [&] { _tickables[i]->Tick(); });
    for (size_t i = 0; i < _children.size(); ++i)
    {
        Container& child = *_children[i];
        if (!child._isStarted)
            Guarded(child._name, [&] { child.Start(); });
        child.Tick();
    }
}

void Container::LateTick()
{
    for (size_t i = 0; i < _lateTickables.size(); ++i)
        Guarded("LateTick", [&] { _lateTickables[i]->LateTick(); });
    for (size_t i = 0; i < _children.size(); ++i)
        _children[i]->LateTick();
}

void Container::Dispose()
{
    for (const auto& child : _children)
        child->Dispose();
    for (size_t i = _isStarted ? _owned.size() : 0; i > 0; --i)
        if (auto* hook = dynamic_cast<IDisposable*>(_owned[i - 1].get()))
            Guarded("Dispose", [&] { hook->Dispose(); });
    _isStarted = false;
    _tickables.clear();
    _lateTickables.clear();
    // By index, because the list can grow: retiring an object ends its tasks, and those waiting for them may ask for
    // services that do not exist yet.
    for (size_t i = _owned.size(); i > 0; --i)
        _owned[i - 1]->Retire();
    while (!_owned.empty())
        _owned.pop_back();
    _children.clear();
    _bindings.clear();
    _byContract.clear();
    _exports.clear();
}
