#pragma once

#include "base/enums/Enum.h"

#include <cstdint>
#include <initializer_list>
#include <string>
#include <variant>
#include <vector>

class AnalyticsValue;
class Json;
struct AnalyticsEntry;

using AnalyticsList = std::vector<AnalyticsValue>;

// The parameters of a report in their order: AnalyticsMap{{"level", 3}, {"balance", AnalyticsMap{{"before", 0.5f}}}}.
class AnalyticsMap
{
public:
    AnalyticsMap();
    AnalyticsMap(std::initializer_list<AnalyticsEntry> entries);
    AnalyticsMap(const AnalyticsMap& other);
    AnalyticsMap(AnalyticsMap&& other) noexcept;
    AnalyticsMap& operator=(const AnalyticsMap& other);
    AnalyticsMap& operator=(AnalyticsMap&& other) noexcept;
    ~AnalyticsMap();

    static AnalyticsMap FromJson(const Json& object);
    Json ToJson() const;

    // Adds an entry, or replaces its value in its old place.
    void Set(const std::string& key, AnalyticsValue value);
    // Null when the key is missing.
    const AnalyticsValue* Find(std::string_view key) const;

    size_t Count() const;
    const AnalyticsEntry* begin() const;
    const AnalyticsEntry* end() const;

private:
    std::vector<AnalyticsEntry> _entries;
};

struct AnalyticsEnumerator
{
    int Number = 0;
    std::string Name;
};

// One value of a report. Unlike Json it keeps the type of a number, because services accept only some types.
class AnalyticsValue
{
public:
    AnalyticsValue() = default;
    AnalyticsValue(std::string text) : _value(std::move(text)) {}
    AnalyticsValue(const char* text) : _value(std::string(text)) {}
    AnalyticsValue(int32_t number) : _value(number) {}
    AnalyticsValue(int64_t number) : _value(number) {}
    AnalyticsValue(float number) : _value(number) {}
    AnalyticsValue(double number) : _value(number) {}
    AnalyticsValue(bool flag) : _value(flag) {}
    template <NamedEnum T>
    AnalyticsValue(T value) : _value(AnalyticsEnumerator{int(value), EnumName(value)})
    {
    }
    AnalyticsValue(AnalyticsList list) : _value(std::move(list)) {}
    AnalyticsValue(AnalyticsMap map) : _value(std::move(map)) {}

    // Whole numbers become 32-bit integers if they fit and 64-bit integers otherwise. All other numbers become doubles.
    static AnalyticsValue FromJson(const Json& json);
    // Enumerators become their names, and floats keep their short form. Infinity and NaN become null.
    Json ToJson() const;
    // The value as text that does not depend on the language, such as "1.5" or "True". Lists and maps become JSON, and
    // no value becomes an empty text.
    std::string Text() const;

    bool IsNone() const { return _value.index() == 0; }
    // Null when the value is of another kind.
    template <class T>
    const T* Find() const
    {
        return std::get_if<T>(&_value);
    }

private:
    std::variant<
        std::monostate, std::string, int32_t, int64_t, float, double, bool, AnalyticsEnumerator, AnalyticsList,
        AnalyticsMap>
        _value;
};

struct AnalyticsEntry
{
    std::string Key;
    AnalyticsValue Value;
};
