#pragma once

#include "bi/storage/documents/IDocumentStored.h"

// Where a storage of states loads them, and where it records its changes.
namespace Bi
{
template <class State>
class IStrategyStatesDocument
{
public:
    virtual ~IStrategyStatesDocument() = default;

    virtual bool CanOperate() const = 0;
    // An empty state deletes the stored one.
    virtual void AddChangeToDocument(const std::string& key, const std::optional<State>& state) = 0;
    virtual StatesById<State> LoadStates() = 0;
};

template <class State>
class StrategyStatesDocumentCollection : public IStrategyStatesDocument<State>
{
public:
    explicit StrategyStatesDocumentCollection(IProviderCollectionStates<State>& providerCollectionStates)
        : _provider(providerCollectionStates)
    {
    }

    bool CanOperate() const override { return _provider.IsLoaded(); }
    StatesById<State> LoadStates() override { return _provider.GetStates(); }

    void AddChangeToDocument(const std::string& key, const std::optional<State>& state) override
    {
        _provider.SetState(key, state);
    }

private:
    IProviderCollectionStates<State>& _provider;
};

// Each state is a field of one document.
template <class State>
class StrategyStatesDocumentFieldByKey : public IStrategyStatesDocument<State>
{
public:
    explicit StrategyStatesDocumentFieldByKey(IProviderDocumentStored& providerDocumentStored)
        : _provider(providerDocumentStored)
    {
    }

    bool CanOperate() const override { return _provider.IsLoaded(); }

    StatesById<State> LoadStates() override
    {
        const DocumentPtr document = _provider.GetDocument();
        return document ? StatesOf<State>(*document) : StatesById<State>();
    }

    void AddChangeToDocument(const std::string& key, const std::optional<State>& state) override
    {
        _provider.AddFieldChange(key, ToField(state));
    }

private:
    IProviderDocumentStored& _provider;
};
}
