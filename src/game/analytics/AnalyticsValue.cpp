#include "game/analytics/AnalyticsValue.h"

#include "base/json/Json.h"
#include "base/json/JsonText.h"
#include "base/text/Numbers.h"

#include <cmath>

AnalyticsMap::AnalyticsMap() = default;
AnalyticsMap::AnalyticsMap(std::initializer_list<AnalyticsEntry> entries) : _entries(entries) {}
AnalyticsMap::AnalyticsMap(const AnalyticsMap& other) = default;
AnalyticsMap::AnalyticsMap(AnalyticsMap&& other) noexcept = default;
AnalyticsMap& AnalyticsMap::operator=(const AnalyticsMap& other) = default;
AnalyticsMap& AnalyticsMap::operator=(AnalyticsMap&& other) noexcept = default;
AnalyticsMap::~AnalyticsMap() = default;

AnalyticsMap AnalyticsMap::FromJson(const Json& object)
{
    AnalyticsMap map;
    for (const JsonMember& member : object.Members())
        map.Set(member.Name, AnalyticsValue::FromJson(member.Value));
    return map;
}

Json AnalyticsMap::ToJson() const
{
    Json object = Json::Object();
    for (const auto& [key, value] : _entries)
        object.Set(key, value.ToJson());
    return object;
}

void AnalyticsMap::Set(const std::string& key, AnalyticsValue value)
{
    for (AnalyticsEntry& entry : _entries)
        if (entry.Key == key)
        {
            entry.Value = std::move(value);
            return;
        }
    _entries.push_back({key, std::move(value)});
}

const AnalyticsValue* AnalyticsMap::Find(std::string_view key) const
{
    for (const AnalyticsEntry& entry : _entries)
        if (entry.Key == key)
            return &entry.Value;
    return nullptr;
}

size_t AnalyticsMap::Count() const
{
    return _entries.size();
}

const AnalyticsEntry* AnalyticsMap::begin() const
{
    return _entries.data();
}

const AnalyticsEntry* AnalyticsMap::end() const
{
    return _entries.data() + _entries.size();
}

AnalyticsValue AnalyticsValue::FromJson(const Json& json)
{
    if (json.IsBool())
        return json.AsBool();
    if (json.IsText())
        return json.AsText();
    if (json.IsObject())
        return AnalyticsMap::FromJson(json);
    if (json.IsNumber())
    {
        if (const auto small = TryParseInt(json.NumberText()))
            return *small;
        if (const auto large = TryParseInt64(json.NumberText()))
            return *large;
        return json.AsDouble();
    }
    if (json.IsNull())
        return {};
    AnalyticsList list;
    for (const Json& item : json.Items())
        list.push_back(FromJson(item));
    return AnalyticsValue(std::move(list));
}

Json AnalyticsValue::ToJson() const
{
    if (const auto* text = Find<std::string>())
        return *text;
    if (const auto* number = Find<int32_t>())
        return *number;
    if (const auto* number = Find<int64_t>())
        return *number;
    if (const auto* number = Find<float>())
        return std::isfinite(*number) ? Json::Parse(NumberText(*number)) : Json();
    if (const auto* number = Find<double>())
        return std::isfinite(*number) ? Json(*number) : Json();
    if (const auto* flag = Find<bool>())
        return *flag;
    if (const auto* enumerator = Find<AnalyticsEnumerator>())
        return enumerator->Name;
    if (const auto* map = Find<AnalyticsMap>())
        return map->ToJson();
    if (IsNone())
        return {};
    Json list = Json::Array();
    for (const AnalyticsValue& item : *Find<AnalyticsList>())
        list.Add(item.ToJson());
    return list;
}

std::string AnalyticsValue::Text() const
{
    if (const auto* number = Find<float>())
        return NumberText(*number);
    if (const auto* number = Find<double>())
        return NumberText(*number);
    if (const auto* flag = Find<bool>())
        return *flag ? "True" : "False";
    if (IsNone())
        return {};
    const Json json = ToJson();
    return json.IsText() ? json.AsText() : json.Write();
}
