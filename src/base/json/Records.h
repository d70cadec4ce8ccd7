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
    Archived::ReadOrWriteAs<T>(archive, &record);
    return record;
}

// Like ReadRecord, but for data from outside: every record that has a Check() must pass it.
template <class T>
T ReadChecked(const Json& document)
{
    T record{};
    Archive archive(document);
    archive.EnableChecks();
    Archived::ReadOrWriteAs<T>(archive, &record);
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

// Lists the members that the record does not know, so that tests find mistakes in our own documents.
template <class T>
std::vector<std::string> UnknownMembers(const Json& document)
{
    T record{};
    Archive archive(document);
    archive.CollectUnknown();
    Archived::ReadOrWriteAs<T>(archive, &record);
    return archive.Unknown();
}

// Writes the full form. This never changes the record: Fields is not const only because reading uses it as well.
template <class T>
std::string WriteRecord(const T& record)
{
    Archive archive;
    Archived::ReadOrWriteAs<T>(archive, const_cast<T*>(&record));
    return archive.TakeText();
}
