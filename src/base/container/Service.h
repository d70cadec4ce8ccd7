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
    static void FindWithin(const void* object, size_t size, Container& container);

protected:
    ServiceMember(TypeId type, bool isOptional);
    ~ServiceMember()
    {
        if (!_object)
            StopWaiting();
    }
    [[noreturn]] static void ThrowMissing();

    void* _object = nullptr;

private:
    void StopWaiting();
};

// A service that the owner keeps, as a member:
//     Service<SoundManager> _sounds;
// It is there before the owner's Construct and first step, not yet in its constructor. A declaration of the class is
// enough. The owner is made by a container or added to a node.
template <class T>
class Service : public ServiceMember
{
public:
    Service() : Service(false) {}

    // Null only as long as the owner has no services yet.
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

// The same, but null where nobody has bound it.
template <class T>
class OptionalService : public Service<T>
{
public:
    OptionalService() : Service<T>(true) {}
};
