#pragma once

#include "base/events/Event.h"
#include "base/tasks/Task.h"

#include <exception>
#include <memory>
#include <string>

// The small interfaces between storages and their owners.
namespace Bi
{
class IStorage;

class IGuardOperateData
{
public:
    virtual ~IGuardOperateData() = default;
    virtual bool CanOperateRead() const = 0;
    virtual bool CanOperateWrite() const = 0;
};

class ILoader
{
public:
    virtual ~ILoader() = default;
    virtual void Load() = 0;
    virtual bool IsLoaded() const = 0;
};

struct ResponseLoader
{
    bool Status = false;
    std::exception_ptr Exception;
};

class ILoaderAsync
{
public:
    virtual ~ILoaderAsync() = default;
    virtual Task<ResponseLoader> Load() = 0;
    virtual bool IsLoaded() const = 0;
    virtual void Clear() = 0;
};

// Refuses access until the data is loaded.
class GuardOperateDataByLoader : public IGuardOperateData
{
public:
    explicit GuardOperateDataByLoader(const ILoaderAsync& loaderAsync) : _loaderAsync(loaderAsync) {}

    bool CanOperateRead() const override { return _loaderAsync.IsLoaded(); }
    bool CanOperateWrite() const override { return _loaderAsync.IsLoaded(); }

private:
    const ILoaderAsync& _loaderAsync;
};

// A layer that caches data. The cache must be cleared when the data was replaced from elsewhere.
class IHandlerClearDataCacheRemote
{
public:
    virtual ~IHandlerClearDataCacheRemote() = default;
    virtual void ClearCacheOfData() = 0;
};

class IFactoryStorage
{
public:
    virtual ~IFactoryStorage() = default;
    virtual std::unique_ptr<IStorage> Create(const std::string& id) = 0;
};

class IBinderId
{
public:
    virtual ~IBinderId() = default;
    virtual void BindId(const std::string& id) = 0;
};

class IBinderPath
{
public:
    virtual ~IBinderPath() = default;
    virtual void BindPath(const std::string& path) = 0;
};

template <class T>
class IValueContainer
{
public:
    virtual ~IValueContainer() = default;
    virtual T Value() const = 0;

    Event<T> OnChanged;
};
}
