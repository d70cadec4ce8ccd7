#pragma once

#include "base/container/TypeId.h"
#include "base/errors/Errors.h"
#include "base/objects/Ref.h"

#include <vector>

// How the ad controller hands its services to all that it builds. A service is found through each of its bases and
// interfaces, for as long as its owner keeps it.
class ServiceLocator
{
public:
    // The first that was added; an error when there is none.
    template <class T>
    T& GetRequired() const
    {
        if (T* service = TryGet<T>())
            return *service;
        throw InvalidState("Required service is not registered: " + std::string(FullTypeName<T>()));
    }

    template <class T>
    T* TryGet() const
    {
        for (const Ref<Object>& entry : _services)
            if (T* service = dynamic_cast<T*>(entry.Get()))
                return service;
        return nullptr;
    }

    // T may be an interface, as long as the service is an Object.
    template <class T>
    T& Add(T& service)
    {
        _services.emplace_back(dynamic_cast<Object&>(service));
        return service;
    }

    // Takes the place of everything that is a T.
    template <class T>
    T& Replace(T& service)
    {
        std::erase_if(_services, [](const Ref<Object>& entry) { return dynamic_cast<T*>(entry.Get()) != nullptr; });
        return Add(service);
    }

private:
    std::vector<Ref<Object>> _services;
};
