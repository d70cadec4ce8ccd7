#pragma once

#include "base/enums/EnumNames.h"
#include "base/errors/Errors.h"

#include <concepts>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// Declares an enum class that knows its names: ENUM(ItemType, None, Coins = 5, Hint). Use it at namespace scope.
#define ENUM(type, ...)                                                                                                \
    enum class type : int                                                                                              \
    {                                                                                                                  \
        __VA_ARGS__                                                                                                    \
    };                                                                                                                 \
    inline const EnumNames& NamesOf(type)                                                                              \
    {                                                                                                                  \
        static const EnumNames names(#type, #__VA_ARGS__);                                                             \
        return names;                                                                                                  \
    }

template <class T>
concept NamedEnum = requires(T value) {
    { NamesOf(value) } -> std::same_as<const EnumNames&>;
};

// The name of an enumerator, or its number as text when it has none.
template <NamedEnum T>
std::string EnumName(T value)
{
    return NamesOf(value).Name(int(value));
}

// Finds an enumerator by its exact name or its number; nothing for an unknown name.
template <NamedEnum T>
std::optional<T> TryParseEnum(std::string_view text)
{
    const std::optional<int> value = NamesOf(T()).Find(text);
    return value ? std::optional(T(*value)) : std::nullopt;
}

// Like TryParseEnum, but an unknown name is an error.
template <NamedEnum T>
T ParseEnum(std::string_view text)
{
    if (const std::optional<T> value = TryParseEnum<T>(text))
        return *value;
    throw FormatError("\"" + std::string(text) + "\" is no " + NamesOf(T()).TypeAndNames());
}

// Turns a number into an enumerator; one without a name is an error.
template <NamedEnum T>
T ToEnum(int value)
{
    if (!NamesOf(T()).Contains(value))
        throw RangeError(std::to_string(value) + " is no " + NamesOf(T()).Type());
    return T(value);
}

// All enumerators in numeric order.
template <NamedEnum T>
std::vector<T> EnumValues()
{
    std::vector<T> values;
    for (const int value : NamesOf(T()).Values())
        values.push_back(T(value));
    return values;
}
