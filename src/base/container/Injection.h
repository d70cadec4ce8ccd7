#pragma once

#include "base/container/Service.h"

#include <cstddef>
#include <tuple>
#include <type_traits>
#include <utility>
#include <vector>

class Container;

// How the arguments of constructors and Construct methods are found. A class may ask for
//   Service&              the nearest binding; its absence is an error
//   Service*              the same, or null
//   std::vector<IPart*>   all bindings in their order, the parents' last
//   Container&            the container itself
namespace Injection
{
template <class T>
struct Request;

template <class T>
struct Request<T&>
{
    static T& Find(Container& container);
};

template <class T>
struct Request<T*>
{
    static T* Find(Container& container);
};

template <class T>
struct Request<std::vector<T*>>
{
    static std::vector<T*> Find(Container& container);
};

template <class T>
struct Request<const std::vector<T*>&> : Request<std::vector<T*>>
{
};

// A placeholder for any constructor argument. It converts to whatever type the parameter has.
template <class Self>
struct Argument
{
    Container* Source = nullptr;

    template <class T>
        requires(!std::is_base_of_v<std::remove_const_t<T>, Self> && !std::is_pointer_v<T>)
    operator T&() const
    {
        return Request<std::remove_const_t<T>&>::Find(*Source);
    }

    template <class T>
    operator T*() const
    {
        return Request<T*>::Find(*Source);
    }

    template <class T>
    operator std::vector<T*>() const
    {
        return Request<std::vector<T*>>::Find(*Source);
    }
};

template <class T, size_t>
using ArgumentAt = Argument<T>;

template <class T, class Given, class Indexes>
struct IsConstructible;

template <class T, class... Given, size_t... Index>
struct IsConstructible<T, std::tuple<Given...>, std::index_sequence<Index...>>
    : std::is_constructible<T, Given..., ArgumentAt<T, Index>...>
{
};

constexpr size_t MaxArguments = 24;

// How many arguments the container adds to the given ones.
template <class T, class Given, size_t Count = 0>
constexpr size_t CountArguments()
{
    if constexpr (IsConstructible<T, Given, std::make_index_sequence<Count>>::value)
        return Count;
    else
    {
        static_assert(
            Count < MaxArguments, "no constructor fits: parameters are Service&, Service* or std::vector<I*>");
        return CountArguments<T, Given, Count + 1>();
    }
}

template <class T, class... Given, size_t... Index>
T* Create(Container& container, std::index_sequence<Index...>, Given&&... given)
{
    return new T(std::forward<Given>(given)..., ArgumentAt<T, Index>{&container}...);
}

template <class T, class Class, class... Parameters>
void CallConstruct(Container& container, T& object, void (Class::*method)(Parameters...))
{
    (object.*method)(Request<Parameters>::Find(container)...);
}

// Gives a new object all that it needs: its Service members, then the arguments of its Construct method.
template <class T>
void InjectServices(Container& container, T& object)
{
    ServiceMember::InjectInto(&object, sizeof(T), container);
    if constexpr (requires { &T::Construct; })
        CallConstruct(container, object, &T::Construct);
}
}
