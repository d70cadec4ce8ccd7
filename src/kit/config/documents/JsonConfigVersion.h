#pragma once

#include <compare>
#include <string>
#include <string_view>

// The version of a configuration document: up to three numbers with dots between them. "1.2" is 1.2.0.
class JsonConfigVersion
{
public:
    JsonConfigVersion() : JsonConfigVersion("0") {}
    // Throws if a part is not a number. Parts after the third are ignored.
    explicit JsonConfigVersion(std::string_view text);

    const std::string& ToString() const { return _text; }

    bool IsDefault() const { return _value == 0; }

    std::strong_ordering operator<=>(const JsonConfigVersion& other) const { return _value <=> other._value; }
    bool operator==(const JsonConfigVersion& other) const { return _value == other._value; }

private:
    int _value = 0;
    std::string _text;
};
