#pragma once

#include <cstdint>
#include <string>
#include <string_view>
#include <variant>
#include <vector>

struct JsonMember;

// A JSON document or a part of it. Objects keep the order of their members, numbers keep their text.
class Json
{
public:
    enum class Kind
    {
        Null,
        Bool,
        Number,
        Text,
        Array,
        Object
    };

    // Parses a text; an error names line and column. When members have the same name, the last one counts. Too many
    // values are an error, because each takes 40 bytes or more. The longest lists of words have 80,000.
    static Json Parse(std::string_view text, int maxValues = 500'000);

    static Json Array();
    static Json Object();

    Json();
    Json(bool value);
    Json(int32_t value);
    Json(int64_t value);
    Json(double value);
    Json(std::string text);
    Json(std::string_view text);
    Json(const char* text);
    Json(const Json& other);
    Json(Json&& other) noexcept;
    Json& operator=(const Json& other);
    Json& operator=(Json&& other) noexcept;
    ~Json();

    Kind GetKind() const { return Kind(_value.index()); }
    bool IsNull() const { return GetKind() == Kind::Null; }
    bool IsBool() const { return GetKind() == Kind::Bool; }
    bool IsNumber() const { return GetKind() == Kind::Number; }
    bool IsText() const { return GetKind() == Kind::Text; }
    bool IsArray() const { return GetKind() == Kind::Array; }
    bool IsObject() const { return GetKind() == Kind::Object; }

    // Each throws a FormatError when the value is something else or does not fit.
    bool AsBool() const;
    int32_t AsInt() const;
    int64_t AsInt64() const;
    double AsDouble() const;
    const std::string& AsText() const;
    const std::string& NumberText() const;
    const std::vector<Json>& Items() const;
    const std::vector<JsonMember>& Members() const;

    // The member, or null when it is missing or this is no object.
    const Json* Find(std::string_view name) const;

    // The member or item; a missing one is an error.
    const Json& At(std::string_view name) const;
    const Json& At(size_t index) const;

    // Adds an item to an array.
    Json& Add(Json item);

    // Adds a member to an object, or replaces its value in its old place.
    Json& Set(std::string_view name, Json value);

    // The JSON text, without spaces.
    std::string Write() const;

    bool operator==(const Json& other) const;

private:
    friend class JsonParser;

    struct Number
    {
        std::string Text;
    };

    std::variant<std::monostate, bool, Number, std::string, std::vector<Json>, std::vector<JsonMember>> _value;
};

struct JsonMember
{
    std::string Name;
    Json Value;
    bool operator==(const JsonMember& other) const { return Name == other.Name && Value == other.Value; }
};
