#pragma once

#include "ads/AdFormat.h"
#include "base/objects/Object.h"

#include <memory>
#include <string>
#include <typeinfo>
#include <vector>

// A small record that the states of a provider share during the life of one ad.
class BaseStateContext : public Object
{
public:
    BaseStateContext(AdFormat format, std::string adUnit) : Format(format), AdUnit(std::move(adUnit)) {}

    // Ends the work that is still going on.
    virtual void Dispose() {}

    AdFormat Format;
    std::string AdUnit;
};

using StateContexts = std::vector<std::shared_ptr<BaseStateContext>>;

// Holds one context of each type. They are shared, since a state may still use one after the next ad has begun.
class ContextContainer
{
public:
    // Throws if two contexts have the same type.
    explicit ContextContainer(StateContexts contexts);

    // The context of exactly this type, or null.
    template <class T>
    std::shared_ptr<T> Get() const
    {
        return std::static_pointer_cast<T>(Find(typeid(T)));
    }

    // Disposes of all contexts in order, then removes them.
    void Dispose();

private:
    std::shared_ptr<BaseStateContext> Find(const std::type_info& type) const;

    StateContexts _contexts;
    bool _isDisposed = false;
};

// Writes what it knows into every new set of contexts.
class IContextFiller
{
public:
    virtual ~IContextFiller() = default;
    virtual void FillContext(const ContextContainer& contexts) = 0;
};
