#pragma once

#include "base/json/Records.h"

#include <optional>

// How the library turns records into texts and back: with the project's one JSON writer.
namespace Bi::Serializer
{
template <class T>
std::string Serialize(const T& value)
{
    return WriteRecord(value);
}

// Returns nothing for the text "null". Throws if the text cannot be read.
template <class T>
std::optional<T> Deserialize(const std::string& text)
{
    return ReadRecord<std::optional<T>>(text);
}

template <class T>
T Deserialize(const std::string& text, const T& defaultValue)
{
    return Deserialize<T>(text).value_or(defaultValue);
}
}
