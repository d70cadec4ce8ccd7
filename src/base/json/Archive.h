#pragma once

#include "base/collections/OrderedMap.h"
#include "base/enums/Enum.h"
#include "base/json/Json.h"

#include <cstdint>
#include <limits>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>
#include <vector>

// How records are written.
enum class JsonForm
{
    Full,  // maps are objects, empty options are null, names may differ in case
    Plain, // no maps, an empty option shows its type's default, names are exact
};

// For use in Check(): rejects a faulty record with a sentence for the author of the document.
void RefuseIf(bool isFaulty, std::string_view fault);

// Reads or writes a record, which lists its fields once:
//     void Fields(Archive& a) { a("tp", Type); a("cnt", Count); }
// A missing member leaves its field unchanged, an unknown one is ignored. A record can also refuse harmful values:
//     void Check() const { RefuseIf(Count < 1, "it gives nothing"); }
class Archive
{
public:
    // Reads or writes one value, whose type the function knows.
    using Transfer = void (*)(Archive&, void* value);

    // For reading the document.
    explicit Archive(const Json& document, JsonForm form = JsonForm::Full);
    // For writing; TakeText returns the result.
    explicit Archive(JsonForm form = JsonForm::Full);
    Archive(const Archive&) = delete;
    Archive& operator=(const Archive&) = delete;

    template <class T>
    void operator()(std::string_view name, T& value);

    bool IsReading() const { return _isReading; }

    // Ends the reading with an error that names the place, as in: rewards/1/cnt/"a" is not a number.
    [[noreturn]] void FailExpecting(std::string_view expected) const;

    // From now on the Check() of every record runs after it was read. A rejected record is an error that names its
    // place.
    void EnableChecks() { _runsChecks = true; }

    // Unknown() lists the members that no record has read. They are only collected after CollectUnknown().
    void CollectUnknown() { _collectsUnknown = true; }
    const std::vector<std::string>& Unknown() const { return _unknown; }

    std::string TakeText() { return std::move(_out); }

    // The functions below are for the types of values; records do not need them.

    void Value(bool& value);
    void Value(int32_t& value);
    void Value(uint32_t& value);
    void Value(int64_t& value);
    void Value(float& value);
    void Value(double& value);
    void Value(std::string& value);
    void Value(Json& value);
    void Enumerator(int& value, const EnumNames& names);
    void Record(void* record, Transfer fields, void (*check)(const void* record) = nullptr);

    JsonForm Form() const { return _form; }
    bool IsNull() const { return _node->IsNull(); }
    void WriteNull() { _out += "null"; }

    // Reading: the number of items; null counts as an empty list.
    size_t ListSize() const;
    void BeginList();
    void Item(size_t index, void* value, Transfer transfer);
    void EndList();

    // Reading: the number of entries; null counts as an empty map.
    size_t MapSize() const;
    const std::string& MapKey(size_t index) const;
    int EnumeratorKey(const std::string& text, const EnumNames& names) const;
    int64_t NumberKey(const std::string& text, int64_t smallest, int64_t largest) const;
    void BeginMap();
    void MapItem(size_t index, std::string_view key, void* value, Transfer transfer);
    void EndMap();

private:
    struct Place;
    struct Members;

    void Field(std::string_view name, void* value, Transfer transfer);
    void ReadAt(const Json& node, std::string_view name, size_t index, void* value, Transfer transfer);
    const Json* FindMember(std::string_view name);
    int64_t WholeNumber(int64_t smallest, int64_t largest) const;
    std::string Path() const;
    void WriteComma();

    const bool _isReading;
    const JsonForm _form;

    const Json* _node = nullptr;
    const Place* _place = nullptr;
    Members* _members = nullptr;
    bool _runsChecks = false;
    bool _collectsUnknown = false;
    std::vector<std::string> _unknown;

    std::string _out;
};

template <class T>
concept IsRecord = requires(T& record, Archive& archive) { record.Fields(archive); };

// The types that Archive knows by itself. Another type brings its own ArchiveValue(Archive&, T&).
namespace Archived
{
template <class T>
void ReadOrWriteAs(Archive& archive, void* value);

template <class T>
void ReadOrWrite(Archive& archive, T& value)
{
    if constexpr (IsRecord<T> && requires { value.Check(); })
        archive.Record(
            &value, [](Archive& inner, void* record) { static_cast<T*>(record)->Fields(inner); },
            [](const void* record) { static_cast<const T*>(record)->Check(); });
    else if constexpr (IsRecord<T>)
        archive.Record(&value, [](Archive& inner, void* record) { static_cast<T*>(record)->Fields(inner); });
    else if constexpr (NamedEnum<T>)
    {
        int number = int(value);
        archive.Enumerator(number, NamesOf(value));
        value = T(number);
    }
    else if constexpr (requires { ArchiveValue(archive, value); })
        ArchiveValue(archive, value);
    else
    {
        static_assert(!std::is_enum_v<T>, "declare the enumeration with ENUM");
        archive.Value(value);
    }
}

template <class T>
void ReadOrWrite(Archive& archive, std::vector<T>& list)
{
    if (archive.IsReading())
    {
        std::vector<T> items;
        const size_t count = archive.ListSize();
        items.reserve(count);
        for (size_t i = 0; i < count; ++i)
        {
            T item{};
            archive.Item(i, &item, &ReadOrWriteAs<T>);
            items.push_back(std::move(item));
        }
        list = std::move(items);
        return;
    }
    archive.BeginList();
    for (size_t i = 0; i < list.size(); ++i)
    {
        if constexpr (std::is_same_v<T, bool>)
        {
            bool item = list[i];
            archive.Item(i, &item, &ReadOrWriteAs<T>);
        }
        else
            archive.Item(i, &list[i], &ReadOrWriteAs<T>);
    }
    archive.EndList();
}

template <class T>
void ReadOrWrite(Archive& archive, std::optional<T>& option)
{
    if (archive.IsReading())
    {
        if (archive.IsNull())
            option.reset();
        else
            ReadOrWriteAs<T>(archive, &option.emplace());
    }
    else if (option)
        ReadOrWriteAs<T>(archive, &*option);
    else if (archive.Form() == JsonForm::Full)
        archive.WriteNull();
    else
    {
        T empty{};
        ReadOrWriteAs<T>(archive, &empty);
    }
}

template <class K>
K KeyOf(const Archive& archive, const std::string& text)
{
    if constexpr (std::is_same_v<K, std::string>)
        return text;
    else if constexpr (NamedEnum<K>)
        return K(archive.EnumeratorKey(text, NamesOf(K())));
    else
        return K(archive.NumberKey(text, std::numeric_limits<K>::min(), std::numeric_limits<K>::max()));
}

template <class K, class V>
void ReadOrWrite(Archive& archive, OrderedMap<K, V>& map)
{
    if (archive.IsReading())
    {
        OrderedMap<K, V> entries;
        const size_t count = archive.MapSize();
        for (size_t i = 0; i < count; ++i)
        {
            const std::string& name = archive.MapKey(i);
            const K key = KeyOf<K>(archive, name);
            if (entries.Contains(key))
                archive.FailExpecting("a map without duplicates: " + name);
            V value{};
            archive.MapItem(i, name, &value, &ReadOrWriteAs<V>);
            entries.Add(key, std::move(value));
        }
        map = std::move(entries);
        return;
    }
    archive.BeginMap();
    for (size_t i = 0; auto& [key, value] : map)
    {
        if constexpr (std::is_same_v<K, std::string>)
            archive.MapItem(i++, key, &value, &ReadOrWriteAs<V>);
        else if constexpr (NamedEnum<K>)
            archive.MapItem(i++, EnumName(key), &value, &ReadOrWriteAs<V>);
        else
            archive.MapItem(i++, std::to_string(key), &value, &ReadOrWriteAs<V>);
    }
    archive.EndMap();
}

template <class T>
void ReadOrWriteAs(Archive& archive, void* value)
{
    ReadOrWrite(archive, *static_cast<T*>(value));
}
}

template <class T>
void Archive::operator()(std::string_view name, T& value)
{
    Field(name, &value, &Archived::ReadOrWriteAs<T>);
}
