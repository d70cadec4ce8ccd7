#pragma once

#include <compare>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

class Archive;

// An exact amount of money. Its digits fit into 96 bits, and up to 28 of them are decimals. 0.010 and 0.01 are equal,
// but their texts differ. Excess digits are rounded, halves to even; a number that is too large is a RangeError.
class Decimal
{
public:
    Decimal() = default;
    Decimal(int32_t whole);
    // A double would be converted to a whole number and lose its fraction: use Parse or FromDouble.
    Decimal(double) = delete;

    // Any number of JSON: "0.010", "-3", "1e-3".
    static std::optional<Decimal> TryParse(std::string_view text);
    // Like TryParse, but a text that is not a number is a FormatError.
    static Decimal Parse(std::string_view text);
    // The value rounded to 15 digits, without trailing zeros.
    static Decimal FromDouble(double value);

    double ToDouble() const;
    // Includes all decimals, even trailing zeros, and never uses an exponent.
    std::string ToString() const;
    // Rounds to at most this many decimals.
    Decimal Round(int places) const;

    Decimal operator-() const;
    // A sum has as many decimals as the longer number, a product as many as both together, a quotient as many as it
    // needs.
    friend Decimal operator+(Decimal a, Decimal b);
    friend Decimal operator-(Decimal a, Decimal b) { return a + -b; }
    friend Decimal operator*(Decimal a, Decimal b);
    friend Decimal operator/(Decimal a, Decimal b);
    friend std::weak_ordering operator<=>(Decimal a, Decimal b);
    friend bool operator==(Decimal a, Decimal b) { return (a <=> b) == 0; }

private:
    using Digits = unsigned __int128;
    struct Wide;

    static Decimal Fit(Wide digits, int scale, bool isNegative, int maxPlaces);
    static void Align(Decimal& a, Decimal& b);

    Digits _digits = 0;
    int _scale = 0;
    bool _isNegative = false;
};

// Records store it as a JSON number with exactly these digits.
void ArchiveValue(Archive& archive, Decimal& value);
