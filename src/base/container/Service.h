#pragma once

#include "base/container/TypeId.h"

#include <cstddef>
#include <type_traits>

class Container;

// What all kinds of Service have in common.
class ServiceMember
{
public:
    ServiceMember(const ServiceMember&) = delete;
    ServiceMember& operator=(const ServiceMember&) = delete;

    // Finds the services of all members that lie within an object.
    static void InjectInto(const void* object, size_t size, Container& container);

protected:
    ServiceMember(TypeId type, bool isOptional);
    ~ServiceMember()
    {
        if (!_object)
            Unregister();
    }
    [[noreturn]] static void ThrowMissing();

    void* _object = nullptr;

private:
    void Unregister();
};

// A service as a member of the class that needs it:
//     Service<SoundManager> _sounds;
// It is set before Construct and the first update, but not yet in the constructor. A forward declaration of the service
// is enough. The owner must be created by a container or added to a node.
template <class T>
class Service : public ServiceMember
{
public:
    Service() : Service(false) {}

    // Null only until the owner has been given its services.
    T* Get() const { return static_cast<T*>(_object); }

    T& operator*() const
    {
        if (!_object)
            ThrowMissing();
        return *static_cast<T*>(_object);
    }
    T* operator->() const { return &**this; }
    explicit operator bool() const { return _object != nullptr; }

protected:
    explicit Service(bool isOptional) : ServiceMember(TypeIdOf<std::remove_const_t<T>>(), isOptional) {}
};

// Like Service, but null when nothing is bound to the type.
template <class T>
class OptionalService : public Service<T>
{
public:
    OptionalService() : Service<T>(true) {}
};
