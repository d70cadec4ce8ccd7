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

// With two types, callers see the record T only as its base class R.
template <class T, class R = T>
class StorageValueState;

// A record, stored as a text under one key. It is read once, and again after a merge or a change from outside. A
// damaged text is logged and counts as missing.
template <class T>
class StorageValueState<T, T> : public IStorageValueContainer<T>, public IStorageValueStateLoader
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

// Returns the same object until the record is set or read again. Setting an object that is not a T has no effect.
template <class T, class R>
class StorageValueState : public IStorageValueContainer<std::shared_ptr<R>>, public IStorageValueStateLoader
{
public:
    StorageValueState(
        IStorage& storage, const std::string& key, IInternalLogger& logger, std::function<T()> providerDefault = {})
        : _record(storage, key, logger, std::move(providerDefault))
    {
        _record.OnChangedExternally.Add(this, &StorageValueState::OnRecordChangedExternally);
    }

    std::shared_ptr<R> GetValue() override
    {
        if (!_state)
            _state = std::make_shared<T>(_record.GetValue());
        return _state;
    }

    void SetValue(const std::shared_ptr<R>& value) override
    {
        const std::shared_ptr<T> state = std::dynamic_pointer_cast<T>(value);
        if (!state)
            return;
        _state = state;
        _record.SetValue(*state);
        this->NotifyChanged();
    }

    void LoadState() override
    {
        _state.reset();
        _record.LoadState();
    }

private:
    void OnRecordChangedExternally()
    {
        _state.reset();
        this->NotifyChangedExternally();
    }

    StorageValueState<T> _record;
    std::shared_ptr<T> _state;
};

// Makes such records in one storage.
class FactoryStorageValueStateJson
{
public:
    explicit FactoryStorageValueStateJson(IStorage& storage) : _storage(storage) {}

    template <class T, class R = T>
    std::unique_ptr<StorageValueState<T, R>> CreateProviderState(const std::string& key, IInternalLogger& logger) const
    {
        return std::make_unique<StorageValueState<T, R>>(_storage, key, logger);
    }

private:
    IStorage& _storage;
};
}
