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

// Nothing for the text "null". What cannot be read is an error.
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
