#pragma once

#include <compare>
#include <string>
#include <string_view>

// A dotted version packed into one number for comparing. Its parts fill fields of 1, 2, 2 and 3 digits from the left,
// so "5.3" equals "5.30".
class AppVersion
{
public:
    // The version of this game. Always write two digits after the point: "5.3" would be newer than "5.25".
    static constexpr std::string_view Current = "5.25";

    AppVersion(std::string_view text);
    explicit AppVersion(int packed) : Value(packed) {}

    // The packed number, not the dotted text.
    std::string ToString() const { return std::to_string(Value); }

    auto operator<=>(const AppVersion&) const = default;

    int Value = 0;
};
