#pragma once

#include "bi/files/LocalFileIo.h"
#include "bi/formats/Serializer.h"
#include "bi/storage/values/IStorageValueContainer.h"

namespace Bi
{
// A record in a file of its own, which is read once. If the file is missing or damaged, a new record takes its place.
template <class T>
class ContainerFileSerializable : public IStorageValueContainer<T>
{
public:
    ContainerFileSerializable(
        LocalFileIo& io, Path filePath, IInternalLogger& logger, std::function<T()> instanceFactory, bool lazyLoad)
        : _io(io),
          _filePath(std::move(filePath)),
          _logger(logger),
          _instanceFactory(std::move(instanceFactory))
    {
        if (!lazyLoad)
            Load();
    }

    T GetValue() override
    {
        if (!_value)
            Load();
        return *_value;
    }

    // The listeners are notified before the change and get the old record.
    void SetValue(const T& value) override
    {
        this->NotifyChanged();
        _value = value;
        Save();
    }

    void Save()
    {
        if (_value)
            _io.TryWriteAllText(_filePath, Serializer::Serialize(*_value), _logger);
    }

    void Load()
    {
        _value.reset();
        if (const std::optional<std::string> text = _io.TryReadAllText(_filePath, _logger))
            _logger.Try([&] { _value = Serializer::Deserialize<T>(*text); });
        if (!_value)
            BuildInstance();
    }

    // The new record is not saved.
    void BuildInstance() { _value = _instanceFactory ? _instanceFactory() : T(); }
    bool CheckFolderSave() { return _io.TryEnsureDirectory(_filePath.parent_path(), _logger); }

private:
    LocalFileIo& _io;
    Path _filePath;
    IInternalLogger& _logger;
    std::function<T()> _instanceFactory;
    std::optional<T> _value;
};
}
