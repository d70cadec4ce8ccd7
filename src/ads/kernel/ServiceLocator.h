#pragma once

#include "base/container/TypeId.h"
#include "base/errors/Errors.h"
#include "base/objects/Ref.h"

#include <vector>

// Gives everything that the ad controller builds access to its services. A service is found by any of its base classes
// and interfaces, until its owner destroys it.
class ServiceLocator
{
public:
    // Returns the first matching service in the order of their registration. Throws if there is none.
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

    // Removes every service that is a T, then adds this one.
    template <class T>
    T& Replace(T& service)
    {
        std::erase_if(_services, [](const Ref<Object>& entry) { return dynamic_cast<T*>(entry.Get()) != nullptr; });
        return Add(service);
    }

private:
    std::vector<Ref<Object>> _services;
};
