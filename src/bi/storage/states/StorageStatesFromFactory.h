#pragma once

#include "base/collections/OrderedMap.h"
#include "bi/storage/states/IStorageStates.h"
#include "bi/storage/StorageContracts.h"

// Storages of states that make their inner storages when they first need them.
namespace Bi
{
template <class State>
using StatesPtr = std::shared_ptr<IStorageStates<State>>;

template <class State>
class IFactoryStorageStates
{
public:
    virtual ~IFactoryStorageStates() = default;
    virtual StatesPtr<State> CreateStateContainer() = 0;
};

// Has an inner storage for every key that is requested. Only the factory can create them.
template <class State>
class StorageStatesNested : public IStorageStates<StatesPtr<State>>
{
public:
    explicit StorageStatesNested(IFactoryStorageStates<State>& factory) : _factory(factory) {}

    // Returns the keys of all inner storages.
    StateKeys KeysOfStates() override
    {
        std::vector<std::string> keys;
        for (const auto& [name, container] : _containers)
            if (const StateKeys inner = container ? container->KeysOfStates() : std::nullopt)
                keys.insert(keys.end(), inner->begin(), inner->end());
        return keys;
    }

    void SetState(const std::string&, const StatesPtr<State>&) override
    {
        throw InvalidState("inner storages come from the factory only");
    }

    StatesPtr<State> GetState(const std::string& key, const StatesPtr<State>&) override { return LoadContainer(key); }
    // Forgets the inner storage, but does not delete its data.
    void DeleteState(const std::string& key) override { _containers.Remove(key); }
    bool Has(const std::string& key) override { return LoadContainer(key) != nullptr; }

private:
    StatesPtr<State> LoadContainer(const std::string& key)
    {
        const StatesPtr<State>* known = _containers.Find(key);
        return known ? *known : _containers.Add(key, _factory.CreateStateContainer());
    }

    IFactoryStorageStates<State>& _factory;
    OrderedMap<std::string, StatesPtr<State>> _containers;
};

// Has one inner storage, which a guard may protect. Deleting ignores the guard.
template <class State>
class StorageStatesSingle : public IStorageStates<State>
{
public:
    StorageStatesSingle(IFactoryStorageStates<State>& factory, const IGuardOperateData* guardOperateData)
        : _factory(factory),
          _guard(guardOperateData)
    {
    }

    StateKeys KeysOfStates() override { return CanOperateRead() ? LoadContainer().KeysOfStates() : std::nullopt; }
    bool Has(const std::string& key) override { return CanOperateRead() && LoadContainer().Has(key); }
    void DeleteState(const std::string& key) override { LoadContainer().DeleteState(key); }

    void SetState(const std::string& key, const State& state) override
    {
        if (!_guard || _guard->CanOperateWrite())
            LoadContainer().SetState(key, state);
    }

    State GetState(const std::string& key, const State& defaultState) override
    {
        return CanOperateRead() ? LoadContainer().GetState(key, defaultState) : defaultState;
    }

private:
    bool CanOperateRead() const { return !_guard || _guard->CanOperateRead(); }

    IStorageStates<State>& LoadContainer()
    {
        if (!_container)
            _container = _factory.CreateStateContainer();
        if (!_container)
            throw InvalidState("the factory has made no storage");
        return *_container;
    }

    IFactoryStorageStates<State>& _factory;
    const IGuardOperateData* _guard;
    StatesPtr<State> _container;
};
}
