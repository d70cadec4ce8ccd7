#pragma once

#include <compare>
#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

class Archive;

// An exact amount of money: a whole number of up to 96 bits, and how many of its digits stand behind the point (28 at
// most). 0.010 and 0.01 are equal, but different texts. What does not fit is rounded, halves to the even neighbour; a
// number that is too large is a RangeError.
class Decimal
{
public:
    Decimal() = default;
    Decimal(int32_t whole);
    // Would lose its fraction on the way to a whole number: take Parse or FromDouble.
    Decimal(double) = delete;

    // Any number of JSON: "0.010", "-3", "1e-3".
    static std::optional<Decimal> TryParse(std::string_view text);
    // As TryParse, but another text is a FormatError.
    static Decimal Parse(std::string_view text);
    // The nearest number of 15 digits, without zeros at the end of its fraction.
    static Decimal FromDouble(double value);

    double ToDouble() const;
    // With every place that it has, and without an exponent.
    std::string ToString() const;
    // With so many places at most.
    Decimal Round(int places) const;

    Decimal operator-() const;
    // A sum has the places of the longer number, a product those of both, a quotient as many as it needs.
    friend Decimal operator+(Decimal a, Decimal b);
    friend Decimal operator-(Decimal a, Decimal b) { return a + -b; }
    friend Decimal operator*(Decimal a, Decimal b);
    friend Decimal operator/(Decimal a, Decimal b);
    friend std::weak_ordering operator<=>(Decimal a, Decimal b);
    friend bool operator==(Decimal a, Decimal b) { return (a <=> b) == 0; }

private:
    using Digits = unsigned __int128;
    struct Wide;

    static Decimal Fit(Wide digits, int scale, bool isNegative, int mostPlaces);
    static void Align(Decimal& a, Decimal& b);

    Digits _digits = 0;
    int _scale = 0;
    bool _isNegative = false;
};

// Records hold it as a number with its own text.
void ArchiveValue(Archive& archive, Decimal& value);
