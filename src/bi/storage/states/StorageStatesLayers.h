#pragma once

#include "bi/formats/KeysCache.h"
#include "bi/storage/states/IStorageStates.h"
#include "bi/storage/StorageContracts.h"

#include <map>

// Storages of states that wrap another one.
namespace Bi
{
// Caches what was read or written, even default values. Every write is passed on.
template <class State>
class StorageStatesCached : public IStorageStates<State>, public IHandlerClearDataCacheRemote
{
public:
    explicit StorageStatesCached(IStorageStates<State>& storageStates) : _states(storageStates) {}

    StateKeys KeysOfStates() override { return _states.KeysOfStates(); }
    bool Has(const std::string& key) override { return _states.Has(key); }
    void ClearCacheOfData() override { _values.clear(); }

    void SetState(const std::string& key, const State& state) override
    {
        _values.insert_or_assign(key, state);
        _states.SetState(key, state);
    }

    State GetState(const std::string& key, const State& defaultState) override
    {
        if (!_values.contains(key))
            _values.emplace(key, _states.GetState(key, defaultState));
        return _values.at(key);
    }

    void DeleteState(const std::string& key) override
    {
        _values.erase(key);
        _states.DeleteState(key);
    }

private:
    IStorageStates<State>& _states;
    std::map<std::string, State> _values;
};

// While the guard refuses access, this storage returns no states and ignores changes, but still lists its keys.
template <class State>
class StorageStatesGuarded : public IStorageStates<State>
{
public:
    StorageStatesGuarded(IStorageStates<State>& storageStates, const IGuardOperateData& guardOperateData)
        : _states(storageStates),
          _guard(guardOperateData)
    {
    }

    StateKeys KeysOfStates() override { return _states.KeysOfStates(); }
    bool Has(const std::string& key) override { return _guard.CanOperateRead() && _states.Has(key); }

    void SetState(const std::string& key, const State& state) override
    {
        if (_guard.CanOperateWrite())
            _states.SetState(key, state);
    }

    State GetState(const std::string& key, const State& defaultState) override
    {
        return _guard.CanOperateRead() ? _states.GetState(key, defaultState) : defaultState;
    }

    void DeleteState(const std::string& key) override
    {
        if (_guard.CanOperateWrite())
            _states.DeleteState(key);
    }

private:
    IStorageStates<State>& _states;
    const IGuardOperateData& _guard;
};

// Converts the callers' keys before it passes them to the inner storage. KeysOfStates returns the converted keys.
template <class State>
class StorageStatesKeysCache : public IStorageStates<State>
{
public:
    StorageStatesKeysCache(IStorageStates<State>& storageStates, IKeysCache& keysCache)
        : _states(storageStates),
          _keys(keysCache)
    {
    }

    StateKeys KeysOfStates() override { return _states.KeysOfStates(); }
    bool Has(const std::string& key) override { return _states.Has(_keys.GetKey(key)); }
    void SetState(const std::string& key, const State& state) override { _states.SetState(_keys.GetKey(key), state); }
    void DeleteState(const std::string& key) override { _states.DeleteState(_keys.GetKey(key)); }

    State GetState(const std::string& key, const State& defaultState) override
    {
        return _states.GetState(_keys.GetKey(key), defaultState);
    }

private:
    IStorageStates<State>& _states;
    IKeysCache& _keys;
};
}
