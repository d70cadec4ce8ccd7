#pragma once

#include "base/container/TypeId.h"

#include <cstddef>
#include <type_traits>
#include <utility>
#include <vector>

class Container;
class ServiceMember;

// Where the objects of one class have their Service members. The first of them tells.
class ServicePlaces
{
public:
    template <class T, class... Args>
    static T* New(Args&&... args)
    {
        const size_t before = _made.size();
        T* object = new T(std::forward<Args>(args)...);
        Of<T>().Learn(object, sizeof(T), before);
        return object;
    }

    // For an object that was made here.
    template <class T>
    static void Fill(Container& container, T& object)
    {
        Of<T>().FillPlaces(container, &object);
    }

private:
    friend class ServiceMember;
    struct Place
    {
        size_t Offset;
        TypeId Type;
        bool IsOptional;
    };
    struct Member
    {
        const ServiceMember* Address;
        TypeId Type;
        bool IsOptional;
    };

    template <class T>
    static ServicePlaces& Of()
    {
        static constinit ServicePlaces places;
        return places;
    }

    // Among the members that were made since then are some of other objects, if its constructor has made any.
    void Learn(const void* object, size_t size, size_t before);
    void FillPlaces(Container& container, void* object) const;

    // Those of objects that are being made right now.
    static inline std::vector<Member> _made;
    // Null until the first object is made; then it stays to the end of the program.
    const std::vector<Place>* _places = nullptr;
};

// What all kinds of Service have in common.
class ServiceMember
{
public:
    ServiceMember(const ServiceMember&) = delete;
    ServiceMember& operator=(const ServiceMember&) = delete;

protected:
    ServiceMember(TypeId type, bool isOptional);
    [[noreturn]] static void ThrowMissing();

    void* _object = nullptr;

private:
    friend class ServicePlaces;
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
