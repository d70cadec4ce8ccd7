#pragma once

#include "base/objects/Object.h"

#include <cstddef>
#include <stdexcept>
#include <type_traits>
#include <utility>

// Thrown when a Ref is used whose object is gone.
class MissingObject : public std::logic_error
{
public:
    MissingObject() : std::logic_error("the object is gone") {}
};

// A reference to an object that somebody else owns. It turns empty when the object is gone.
// T may also be an interface, as long as the object behind it is an Object.
template <class T>
class Ref
{
public:
    Ref() = default;
    Ref(std::nullptr_t) {}

    Ref(T* target) : _target(target)
    {
        const Object* object = AsObject(target);
        if (object)
            Hold(object->Link());
        else
            _target = nullptr;
    }

    Ref(T& target) : Ref(&target) {}
    Ref(const Ref& other) : _target(other._target) { Hold(other._link); }
    Ref(Ref&& other) noexcept
        : _target(std::exchange(other._target, nullptr)),
          _link(std::exchange(other._link, nullptr))
    {
    }

    template <class U>
        requires(std::is_convertible_v<U*, T*> && !std::is_same_v<U, T>)
    Ref(const Ref<U>& other) : Ref(other.Get())
    {
    }

    template <class U>
        requires(std::is_convertible_v<U*, T*> && !std::is_same_v<U, T>)
    Ref(U* target) : Ref(static_cast<T*>(target))
    {
    }

    ~Ref()
    {
        if (_link)
            _link->Release();
    }

    Ref& operator=(Ref other) noexcept
    {
        std::swap(_target, other._target);
        std::swap(_link, other._link);
        return *this;
    }

    // The object, or null when it is gone.
    T* Get() const { return _link && !_link->IsGone ? _target : nullptr; }

    T* operator->() const { return &Checked(); }
    T& operator*() const { return Checked(); }
    explicit operator bool() const { return Get() != nullptr; }

    friend bool operator==(const Ref& a, const Ref& b) { return a.Get() == b.Get(); }
    friend bool operator==(const Ref& a, const T* b) { return a.Get() == b; }

private:
    static const Object* AsObject(const T* target)
    {
        if constexpr (std::is_base_of_v<Object, T>)
            return target;
        else
            return dynamic_cast<const Object*>(target);
    }

    T& Checked() const
    {
        T* target = Get();
        if (!target)
            throw MissingObject();
        return *target;
    }

    void Hold(ObjectLink* link)
    {
        _link = link;
        if (_link)
            ++_link->Holders;
    }

    T* _target = nullptr;
    ObjectLink* _link = nullptr;
};
