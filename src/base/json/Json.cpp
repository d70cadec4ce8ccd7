#include "base/json/Json.h"

#include "base/errors/Errors.h"
#include "base/json/JsonText.h"

#include <limits>

namespace
{
[[noreturn]] void FailExpecting(const Json& value, const char* expected)
{
    throw FormatError(JsonText::Describe(value) + " is not " + expected);
}

void Append(std::string& out, const Json& value)
{
    switch (value.GetKind())
    {
    case Json::Kind::Null:
        out += "null";
        break;
    case Json::Kind::Bool:
        out += value.AsBool() ? "true" : "false";
        break;
    case Json::Kind::Number:
        out += value.NumberText();
        break;
    case Json::Kind::Text:
        JsonText::AppendText(out, value.AsText());
        break;
    case Json::Kind::Array:
        out += '[';
        for (const Json& item : value.Items())
        {
            if (&item != &value.Items().front())
                out += ',';
            Append(out, item);
        }
        out += ']';
        break;
    case Json::Kind::Object:
        out += '{';
        for (const JsonMember& member : value.Members())
        {
            if (&member != &value.Members().front())
                out += ',';
            JsonText::AppendText(out, member.Name);
            out += ':';
            Append(out, member.Value);
        }
        out += '}';
        break;
    }
}
}

Json::Json() = default;
Json::Json(bool value) : _value(value) {}
Json::Json(int32_t value) : Json(int64_t(value)) {}
Json::Json(std::string text) : _value(std::move(text)) {}
Json::Json(std::string_view text) : _value(std::string(text)) {}
Json::Json(const char* text) : _value(std::string(text)) {}
Json::Json(const Json& other) = default;
Json::Json(Json&& other) noexcept = default;
Json& Json::operator=(const Json& other) = default;
Json& Json::operator=(Json&& other) noexcept = default;
Json::~Json() = default;

Json::Json(int64_t value)
{
    JsonText::AppendNumber(_value.emplace<Number>().Text, value);
}

Json::Json(double value)
{
    JsonText::AppendNumber(_value.emplace<Number>().Text, value);
}

Json Json::Array()
{
    Json array;
    array._value.emplace<std::vector<Json>>();
    return array;
}

Json Json::Object()
{
    Json object;
    object._value.emplace<std::vector<JsonMember>>();
    return object;
}

bool Json::AsBool() const
{
    if (const bool* value = std::get_if<bool>(&_value))
        return *value;
    FailExpecting(*this, "true or false");
}

int32_t Json::AsInt() const
{
    const int64_t value = AsInt64();
    if (value != int32_t(value))
        FailExpecting(*this, "a 32-bit number");
    return int32_t(value);
}

int64_t Json::AsInt64() const
{
    if (const auto value = JsonText::WholeNumber(NumberText()))
        return *value;
    FailExpecting(*this, "a whole number");
}

double Json::AsDouble() const
{
    if (const auto value = JsonText::Real(NumberText()))
        return *value;
    FailExpecting(*this, "within the range of a number");
}

const std::string& Json::AsText() const
{
    if (const std::string* value = std::get_if<std::string>(&_value))
        return *value;
    FailExpecting(*this, "a text");
}

const std::string& Json::NumberText() const
{
    if (const Number* value = std::get_if<Number>(&_value))
        return value->Text;
    FailExpecting(*this, "a number");
}

const std::vector<Json>& Json::Items() const
{
    if (const auto* value = std::get_if<std::vector<Json>>(&_value))
        return *value;
    FailExpecting(*this, "a list");
}

const std::vector<JsonMember>& Json::Members() const
{
    if (const auto* value = std::get_if<std::vector<JsonMember>>(&_value))
        return *value;
    FailExpecting(*this, "an object");
}

const Json* Json::Find(std::string_view name) const
{
    if (!IsObject())
        return nullptr;
    for (const JsonMember& member : Members())
        if (member.Name == name)
            return &member.Value;
    return nullptr;
}

const Json& Json::At(std::string_view name) const
{
    Members();
    if (const Json* value = Find(name))
        return *value;
    throw MissingKey("missing member \"" + std::string(name) + "\"");
}

const Json& Json::At(size_t index) const
{
    if (index < Items().size())
        return Items()[index];
    throw RangeError("no item " + std::to_string(index) + " in a list of " + std::to_string(Items().size()));
}

Json& Json::Add(Json item)
{
    Items();
    return std::get<std::vector<Json>>(_value).emplace_back(std::move(item));
}

Json& Json::Set(std::string_view name, Json value)
{
    Members();
    auto& members = std::get<std::vector<JsonMember>>(_value);
    for (JsonMember& member : members)
        if (member.Name == name)
            return member.Value = std::move(value);
    return members.emplace_back(JsonMember{std::string(name), std::move(value)}).Value;
}

std::string Json::Write() const
{
    std::string out;
    Append(out, *this);
    return out;
}

bool Json::operator==(const Json& other) const
{
    if (GetKind() != other.GetKind())
        return false;
    switch (GetKind())
    {
    case Kind::Null:
        return true;
    case Kind::Bool:
        return AsBool() == other.AsBool();
    case Kind::Number:
        return NumberText() == other.NumberText();
    case Kind::Text:
        return AsText() == other.AsText();
    case Kind::Array:
        return Items() == other.Items();
    case Kind::Object:
        return Members() == other.Members();
    }
    return false;
}
