#pragma once

#include <string>
#include <string_view>

// The full name of a type as it is written in code, for logs and messages.
template <class T>
constexpr std::string_view FullTypeName()
{
    constexpr std::string_view function = __PRETTY_FUNCTION__;
    constexpr size_t begin = function.find("T = ") + 4;
    return function.substr(begin, function.rfind(']') - begin);
}

template <class T>
constexpr std::string_view TypeName()
{
    constexpr std::string_view name = FullTypeName<T>();
    constexpr size_t colon = name.find('<') == name.npos ? name.rfind("::") : name.npos;
    return colon == name.npos ? name : name.substr(colon + 2);
}

// Identifies a class at run time and knows its name.
struct TypeInfo
{
    std::string_view Name;
};

using TypeId = const TypeInfo*;

template <class T>
TypeId TypeIdOf()
{
    static constexpr TypeInfo info{TypeName<T>()};
    return &info;
}
