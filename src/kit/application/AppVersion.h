#pragma once

#include <compare>
#include <string>
#include <string_view>

// A dotted version as one number that compares. The parts stand left in fields of 1, 2, 2 and 3 digits: "5.3" is 5.30.
class AppVersion
{
public:
    // The version of this game. The part behind the point always has two digits.
    static constexpr std::string_view Current = "5.25";

    AppVersion(std::string_view text);
    explicit AppVersion(int packed) : Value(packed) {}

    // The packed number, not the dotted text.
    std::string ToString() const { return std::to_string(Value); }

    auto operator<=>(const AppVersion&) const = default;

    int Value = 0;
};
