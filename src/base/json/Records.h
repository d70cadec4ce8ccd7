#pragma once

#include "base/json/Archive.h"

#include <string>
#include <string_view>
#include <vector>

// Reads a record, list or map from a document of the full form. A wrong type is an error that names its place.
template <class T>
T ReadRecord(const Json& document)
{
    T record{};
    Archive archive(document);
    Archived::Any<T>(archive, &record);
    return record;
}

// The same for what somebody else has written: every record that has a Check() must pass it.
template <class T>
T ReadChecked(const Json& document)
{
    T record{};
    Archive archive(document);
    archive.AskChecks();
    Archived::Any<T>(archive, &record);
    return record;
}

template <class T>
T ReadRecord(std::string_view text)
{
    return ReadRecord<T>(Json::Parse(text));
}

template <class T>
T ReadRecord(const std::string& text)
{
    return ReadRecord<T>(Json::Parse(text));
}

template <class T>
T ReadRecord(const char* text)
{
    return ReadRecord<T>(Json::Parse(text));
}

// The places of all members that the record does not know: for tests of what we author ourselves.
template <class T>
std::vector<std::string> UnknownMembers(const Json& document)
{
    T record{};
    Archive archive(document);
    archive.CollectUnknown();
    Archived::Any<T>(archive, &record);
    return archive.Unknown();
}

// Writes the full form. Writing changes nothing: a record only has one function for both ways.
template <class T>
std::string WriteRecord(const T& record)
{
    Archive archive;
    Archived::Any<T>(archive, const_cast<T*>(&record));
    return archive.TakeText();
}
