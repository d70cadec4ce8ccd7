#pragma once

#include "base/collections/OrderedMap.h"
#include "base/json/Archive.h"

#include <string>
#include <string_view>
#include <vector>

// The plain form must begin with an object, so a list is stored as {"_":[...]}.
template <class T>
struct ToJsonListWrapper
{
    std::vector<T> Items;
    void Fields(Archive& a) { a("_", Items); }
};

// One entry of a stored map: {"k":3,"v":7}.
template <class K, class V>
struct KVPair
{
    K Key{};
    V Value{};

    void Fields(Archive& a)
    {
        a("k", Key);
        a("v", Value);
    }
};

namespace PlainForm
{
template <class T>
void Read(const Json& document, T& record)
{
    static_assert(IsRecord<T>, "the plain form holds records, lists and maps only");
    Archive archive(document, JsonForm::Plain);
    Archived::ReadOrWriteAs<T>(archive, &record);
}

template <class T>
void Read(const Json& document, std::vector<T>& list)
{
    ToJsonListWrapper<T> wrapper;
    Read(document, wrapper);
    list = std::move(wrapper.Items);
}

template <class K, class V>
void Read(const Json& document, OrderedMap<K, V>& map)
{
    ToJsonListWrapper<KVPair<K, V>> wrapper;
    Read(document, wrapper);
    for (KVPair<K, V>& pair : wrapper.Items)
        map.Set(pair.Key, std::move(pair.Value));
}

template <class T>
std::string Write(const T& record)
{
    static_assert(IsRecord<T>, "the plain form holds records, lists and maps only");
    Archive archive(JsonForm::Plain);
    Archived::ReadOrWriteAs<T>(archive, const_cast<T*>(&record));
    return archive.TakeText();
}

template <class T>
std::string Write(const std::vector<T>& list)
{
    return Write(ToJsonListWrapper<T>{list});
}

template <class K, class V>
std::string Write(const OrderedMap<K, V>& map)
{
    ToJsonListWrapper<KVPair<K, V>> wrapper;
    for (const auto& [key, value] : map)
        wrapper.Items.push_back({key, value});
    return Write(wrapper);
}
}

// Reads what WritePlain wrote: a record, a list or a map.
template <class T>
T ReadPlain(std::string_view text)
{
    T value{};
    PlainForm::Read(Json::Parse(text), value);
    return value;
}

// Writes a record, a list or a map in the plain form.
template <class T>
std::string WritePlain(const T& value)
{
    return PlainForm::Write(value);
}
