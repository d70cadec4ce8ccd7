#pragma once

#include "base/log/Dbg.h"
#include "bi/formats/Serializer.h"
#include "bi/IInternalLogger.h"
#include "bi/storage/documents/StrategyStatesDocument.h"
#include "bi/storage/states/IStorageStates.h"
#include "bi/storage/StorageContracts.h"

#include <map>

// Storages that load all states at their first use, read from memory and record each change in a document. Until the
// strategy can operate, they seem empty and ignore writes.
namespace Bi
{
// If given, a state that equals the stored one is not recorded again.
template <class State>
using StateComparer = std::function<bool(const State&, const State&)>;

template <class State>
class StorageStatesDocumentNonSerialized : public IStorageStates<State>, public IHandlerClearDataCacheRemote
{
public:
    StorageStatesDocumentNonSerialized(
        StateComparer<State> comparerState, IStrategyStatesDocument<State>& strategyStatesDocument)
        : _comparer(std::move(comparerState)),
          _strategy(strategyStatesDocument)
    {
    }

    StateKeys KeysOfStates() override
    {
        return _strategy.CanOperate() ? StateKeys(TryLoadStates().Keys()) : std::nullopt;
    }
    bool Has(const std::string& key) override { return _strategy.CanOperate() && TryLoadStates().Contains(key); }
    void ClearCacheOfData() override { _states.reset(); }

    State GetState(const std::string& key, const State& defaultState) override
    {
        return Has(key) ? TryLoadStates().At(key).value_or(defaultState) : defaultState;
    }

    void SetState(const std::string& key, const State& state) override
    {
        if (!_strategy.CanOperate())
            return;
        std::optional<State>& held = TryLoadStates()[key];
        if (held && _comparer && _comparer(*held, state))
            return;
        held = state;
        _strategy.AddChangeToDocument(key, state);
    }

    void DeleteState(const std::string& key) override
    {
        if (_strategy.CanOperate() && TryLoadStates().Remove(key))
            _strategy.AddChangeToDocument(key, std::nullopt);
    }

private:
    StatesById<State>& TryLoadStates() { return _states ? *_states : _states.emplace(_strategy.LoadStates()); }

    StateComparer<State> _comparer;
    IStrategyStatesDocument<State>& _strategy;
    std::optional<StatesById<State>> _states;
};

// The document stores each state as a text. An empty or damaged text is deleted when its state is requested.
template <class State>
class StorageStatesDocumentSerialized : public IStorageStates<State>, public IHandlerClearDataCacheRemote
{
public:
    StorageStatesDocumentSerialized(
        StateComparer<State> comparerState, IStrategyStatesDocument<std::string>& strategyStatesDocument,
        IInternalLogger& logger)
        : _comparer(std::move(comparerState)),
          _strategy(strategyStatesDocument),
          _serializedStates({}, strategyStatesDocument),
          _logger(logger)
    {
    }

    StateKeys KeysOfStates() override { return _serializedStates.KeysOfStates(); }
    bool Has(const std::string& key) override { return _serializedStates.Has(key); }
    State GetState(const std::string& key, const State& defaultState) override
    {
        return Find(key).value_or(defaultState);
    }

    void SetState(const std::string& key, const State& state) override
    {
        if (!_strategy.CanOperate())
            return;
        if (const std::optional<State> held = Find(key); held && _comparer && _comparer(*held, state))
            return;
        _serializedStates.SetState(key, Serializer::Serialize(state));
        _cachedStates.insert_or_assign(key, state);
    }

    void DeleteState(const std::string& key) override
    {
        _cachedStates.erase(key);
        _serializedStates.DeleteState(key);
    }

    void ClearCacheOfData() override
    {
        _cachedStates.clear();
        _serializedStates.ClearCacheOfData();
    }

private:
    std::optional<State> Find(const std::string& key)
    {
        if (!Has(key))
            return std::nullopt;
        if (_cachedStates.contains(key))
            return _cachedStates.at(key);
        try
        {
            if (const std::string text = _serializedStates.GetState(key, ""); !text.empty())
                return _cachedStates[key] = Serializer::Deserialize<State>(text);
        }
        catch (const std::exception& error)
        {
            _logger.LogException(std::current_exception());
            Dbg::LogWarning("Cant deserialize value", error.what());
        }
        DeleteState(key);
        return std::nullopt;
    }

    StateComparer<State> _comparer;
    IStrategyStatesDocument<std::string>& _strategy;
    StorageStatesDocumentNonSerialized<std::string> _serializedStates;
    IInternalLogger& _logger;
    std::map<std::string, std::optional<State>> _cachedStates;
};
}
