#pragma once

#include "base/text/Format.h"
#include "bi/formats/Serializer.h"
#include "bi/IInternalLogger.h"
#include "bi/storage/values/StorageValueContainer.h"

namespace Bi
{
class IStorageValueStateLoader
{
public:
    virtual ~IStorageValueStateLoader() = default;
    virtual void LoadState() = 0;
};

// A record as a text under one key. It is read once, and again after a merge or a change from outside; a text that
// cannot be read is logged and counts as none.
template <class T>
class StorageValueState : public IStorageValueContainer<T>, public IStorageValueStateLoader
{
public:
    StorageValueState(
        IStorage& storage, const std::string& key, IInternalLogger& logger, std::function<T()> providerDefault = {})
        : _text(storage, true, key, StoredText()),
          _logger(logger),
          _providerDefault(std::move(providerDefault))
    {
        _text.OnChangedExternally.Add(this, &StorageValueState::OnTextChangedExternally);
    }

    T GetValue() override
    {
        if (!_state)
            LoadOrMakeState();
        return *_state;
    }

    void SetValue(const T& value) override
    {
        _state = value;
        _text.SetValue(Serializer::Serialize(value));
        this->NotifyChanged();
    }

    void LoadState() override
    {
        _state.reset();
        const std::string text = _text.GetValue().value_or("");
        try
        {
            if (!text.empty())
                _state = Serializer::Deserialize<T>(text);
        }
        catch (const std::exception& error)
        {
            _logger.LogException(std::make_exception_ptr(
                FormatError(Format("Cant parse json for key {0} {1}", _text.Key(), error.what()))));
        }
    }

private:
    void LoadOrMakeState()
    {
        LoadState();
        if (!_state)
            _state = _providerDefault ? _providerDefault() : T();
    }

    void OnTextChangedExternally()
    {
        LoadOrMakeState();
        this->NotifyChangedExternally();
    }

    StorageValueContainerString _text;
    IInternalLogger& _logger;
    std::function<T()> _providerDefault;
    std::optional<T> _state;
};

// Makes such records in one storage.
class FactoryStorageValueStateJson
{
public:
    explicit FactoryStorageValueStateJson(IStorage& storage) : _storage(storage) {}

    template <class T>
    std::unique_ptr<StorageValueState<T>> CreateProviderState(const std::string& key, IInternalLogger& logger) const
    {
        return std::make_unique<StorageValueState<T>>(_storage, key, logger);
    }

private:
    IStorage& _storage;
};
}
