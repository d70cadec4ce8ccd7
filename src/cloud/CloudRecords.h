#pragma once

#include "base/json/Records.h"

#include <optional>

// A field of a cloud document. When it is missing or null, the value keeps its default.
template <class T>
void CloudField(Archive& a, std::string_view name, T& value)
{
    if (!a.IsReading())
        return a(name, value);
    std::optional<T> stored;
    a(name, stored);
    if (stored)
        value = std::move(*stored);
}

// Whether the document only has members that the model has, with values of the same kind. Null is always allowed.
bool HasShapeOf(const Json& document, const Json& model);

// The record, or nothing when the document has an unknown member or a value of another type.
template <class T>
std::optional<T> ReadExactly(const Json& document)
{
    try
    {
        T record = ReadRecord<T>(document);
        if (HasShapeOf(document, Json::Parse(WriteRecord(record))))
            return record;
    }
    catch (const std::exception&)
    {
    }
    return std::nullopt;
}

// A player's portrait as others see it.
struct PublicAvatar
{
    int Id = 0;
    bool IsAnonymous = false;
    bool IsUnlocked = false;
    int Tier = 0;

    void Fields(Archive& a)
    {
        CloudField(a, "Id", Id);
        CloudField(a, "IsAnonymous", IsAnonymous);
        CloudField(a, "IsUnlocked", IsUnlocked);
        CloudField(a, "Tier", Tier);
    }
    bool operator==(const PublicAvatar&) const = default;
};

// In UTF-16 units, for all names that other players see.
inline constexpr size_t MaxPublicNameLength = 64;
