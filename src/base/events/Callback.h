#pragma once

#include "base/objects/Ref.h"

#include <array>
#include <cstring>
#include <functional>
#include <tuple>
#include <type_traits>
#include <utility>

// A call to an object that does nothing once the object is gone.
//
//     Callback<int>(this, &Shop::OnPick)
//     Callback<int>(this, [name](Shop& self, int count) { self.Buy(name, count); })
//
// The function may take fewer arguments than the callback passes.
template <class... Args>
class Callback
{
public:
    Callback() = default;
    Callback(std::nullptr_t) {}

    template <class Owner, class Function>
        requires std::is_base_of_v<Object, Owner>
    Callback(Owner* owner, Function function)
        : _owner(owner),
          _hasOwner(true),
          _function([owner, function](const Args&... values) mutable { Call(function, *owner, values...); })
    {
        if constexpr (std::is_member_function_pointer_v<Function>)
        {
            static_assert(sizeof(function) <= sizeof(_method));
            std::memcpy(_method.data(), &function, sizeof(function));
        }
    }

    // A callback without an owner, for functions that do not depend on an object.
    template <class Function>
        requires(!std::is_same_v<std::decay_t<Function>, Callback> && std::is_invocable_v<Function&, const Args&...>)
    Callback(Function function) : _function(std::move(function))
    {
    }

    // True while a call would do something.
    explicit operator bool() const { return _function && (!_hasOwner || _owner); }

    void operator()(const Args&... values) const
    {
        if (*this)
            _function(values...);
    }

    bool IsOwnedBy(const Object* owner) const { return _hasOwner && _owner.Get() == owner; }

    // True for the same method of the same object. Lambdas are never the same, nor are callbacks whose object is gone.
    bool IsSame(const Callback& other) const
    {
        return _owner && _owner == other._owner && _method != decltype(_method){} && _method == other._method;
    }

private:
    // Passes only as many of the values as the function takes.
    template <class Function, class Owner, class... Values>
    static void Call(Function& function, Owner& owner, const Values&... values)
    {
        if constexpr (std::is_invocable_v<Function&, Owner&, const Values&...>)
            std::invoke(function, owner, values...);
        else
            CallWithFewer(function, owner, std::tie(values...), std::make_index_sequence<sizeof...(Values) - 1>());
    }

    template <class Function, class Owner, class Tuple, size_t... Index>
    static void CallWithFewer(Function& function, Owner& owner, const Tuple& values, std::index_sequence<Index...>)
    {
        Call(function, owner, std::get<Index>(values)...);
    }

    Ref<Object> _owner;
    bool _hasOwner = false;
    std::array<char, 2 * sizeof(void*)> _method{};
    std::function<void(const Args&...)> _function;
};
