#include "base/math/Decimal.h"

#include "base/errors/Errors.h"
#include "base/json/Archive.h"

#include <algorithm>
#include <charconv>
#include <cmath>

namespace
{
using DecimalDigits = unsigned __int128;

constexpr int MaxDecimalPlaces = 28;
constexpr DecimalDigits LargestDecimal = (DecimalDigits(1) << 96) - 1;

constexpr DecimalDigits PowerOfTen(int exponent)
{
    return exponent == 0 ? 1 : 10 * PowerOfTen(exponent - 1);
}
}

// A result before it is rounded: High * 10^30 + Low.
struct Decimal::Wide
{
    static constexpr Digits Base = PowerOfTen(30);

    static Wide From(Digits digits) { return {digits / Base, digits % Base}; }

    int DropLastDigit()
    {
        const int digit = int(Low % 10);
        Low = Low / 10 + High % 10 * (Base / 10);
        High /= 10;
        return digit;
    }

    Digits High = 0;
    Digits Low = 0;
    // True if digits other than 0 follow the last one but were left out.
    bool HasRest = false;
};

Decimal::Decimal(int32_t whole) : _digits(Digits(std::abs(int64_t(whole)))), _isNegative(whole < 0) {}

Decimal Decimal::Fit(Wide digits, int scale, bool isNegative, int maxPlaces)
{
    int dropped = 0;
    while (scale > maxPlaces || digits.High > 0 || digits.Low > LargestDecimal)
    {
        digits.HasRest |= dropped != 0;
        dropped = digits.DropLastDigit();
        --scale;
    }
    if (scale < 0)
        throw RangeError("the number is too large for a decimal");
    if (dropped > 5 || (dropped == 5 && (digits.HasRest || digits.Low % 2 == 1)))
        return Fit(Wide::From(digits.Low + 1), scale, isNegative, maxPlaces);

    Decimal result;
    result._digits = digits.Low;
    result._scale = scale;
    result._isNegative = isNegative && digits.Low != 0;
    return result;
}

std::optional<Decimal> Decimal::TryParse(std::string_view text)
{
    constexpr int LargestExponent = 1000;
    const bool isNegative = text.starts_with('-');
    text.remove_prefix(isNegative ? 1 : 0);

    int scale = 0;
    if (const size_t mark = text.find_first_of("eE"); mark != text.npos)
    {
        const std::string_view exponent = text.substr(mark + (text.substr(mark + 1).starts_with('+') ? 2 : 1));
        const char* end = exponent.data() + exponent.size();
        const auto [stop, error] = std::from_chars(exponent.data(), end, scale);
        if (error != std::errc() || stop != end)
            return {};
        scale = -std::clamp(scale, -LargestExponent, LargestExponent);
        text = text.substr(0, mark);
    }
    if (text.empty() || text == ".")
        return {};

    Digits digits = 0;
    bool isFraction = false;
    bool hasRest = false;
    for (const char letter : text)
    {
        if (letter == '.' && !std::exchange(isFraction, true))
            continue;
        if (letter < '0' || letter > '9')
            return {};
        const bool hasRoom = digits < PowerOfTen(36);
        if (hasRoom)
            digits = digits * 10 + Digits(letter - '0');
        hasRest |= !hasRoom && letter != '0';
        scale += int(isFraction) - int(!hasRoom);
    }
    for (; scale < 0 && digits <= LargestDecimal; ++scale)
        digits *= 10;

    Wide wide = Wide::From(digits);
    wide.HasRest = hasRest;
    try
    {
        return Fit(wide, scale, isNegative, MaxDecimalPlaces);
    }
    catch (const RangeError&)
    {
        return {};
    }
}

Decimal Decimal::Parse(std::string_view text)
{
    if (const std::optional<Decimal> value = TryParse(text))
        return *value;
    throw FormatError("\"" + std::string(text) + "\" is no decimal");
}

Decimal Decimal::FromDouble(double value)
{
    char text[40];
    const char* end = std::to_chars(text, text + sizeof text, value, std::chars_format::scientific, 14).ptr;
    std::optional<Decimal> result = TryParse({text, size_t(end - text)});
    if (!result)
        throw RangeError("the number is too large for a decimal");
    for (; result->_scale > 0 && result->_digits % 10 == 0; --result->_scale)
        result->_digits /= 10;
    return *result;
}

double Decimal::ToDouble() const
{
    const std::string text = ToString();
    double value = 0;
    std::from_chars(text.data(), text.data() + text.size(), value);
    return value;
}

std::string Decimal::ToString() const
{
    std::string text;
    Digits rest = _digits;
    for (int place = 0; rest > 0 || place <= _scale; ++place, rest /= 10)
    {
        if (place == _scale && place > 0)
            text += '.';
        text += char('0' + int(rest % 10));
    }
    if (_isNegative)
        text += '-';
    return {text.rbegin(), text.rend()};
}

Decimal Decimal::Round(int places) const
{
    return Fit(Wide::From(_digits), _scale, _isNegative, places);
}

Decimal Decimal::operator-() const
{
    Decimal result = *this;
    result._isNegative = !_isNegative && _digits != 0;
    return result;
}

// Gives both numbers the same scale, for which they may need more than 96 bits. Decimals that no sum could keep are
// rounded away.
void Decimal::Align(Decimal& a, Decimal& b)
{
    if (a._scale > b._scale)
        return Align(b, a);
    for (; a._scale < b._scale && a._digits < PowerOfTen(36); ++a._scale)
        a._digits *= 10;
    b = b.Round(a._scale);
}

Decimal operator+(Decimal a, Decimal b)
{
    Decimal::Align(a, b);
    if (a._digits < b._digits)
        std::swap(a, b);
    const DecimalDigits digits = a._isNegative == b._isNegative ? a._digits + b._digits : a._digits - b._digits;
    return Decimal::Fit(Decimal::Wide::From(digits), a._scale, a._isNegative, MaxDecimalPlaces);
}

Decimal operator*(Decimal a, Decimal b)
{
    // Long multiplication, with each number split into halves of 15 digits.
    constexpr DecimalDigits Half = PowerOfTen(15);
    const DecimalDigits middle = a._digits / Half * (b._digits % Half) + a._digits % Half * (b._digits / Half);
    Decimal::Wide product = Decimal::Wide::From(a._digits % Half * (b._digits % Half) + middle % Half * Half);
    product.High += a._digits / Half * (b._digits / Half) + middle / Half;
    return Decimal::Fit(product, a._scale + b._scale, a._isNegative != b._isNegative, MaxDecimalPlaces);
}

Decimal operator/(Decimal a, Decimal b)
{
    if (b._digits == 0)
        throw DivisionByZero();
    DecimalDigits digits = a._digits / b._digits;
    DecimalDigits rest = a._digits % b._digits;
    int scale = a._scale - b._scale;
    // Computes one digit more than fits, for the rounding.
    for (; (scale < 0 || (rest != 0 && scale <= MaxDecimalPlaces)) && digits <= LargestDecimal; ++scale)
    {
        digits = digits * 10 + rest * 10 / b._digits;
        rest = rest * 10 % b._digits;
    }
    Decimal::Wide quotient = Decimal::Wide::From(digits);
    quotient.HasRest = rest != 0;
    return Decimal::Fit(quotient, scale, a._isNegative != b._isNegative, MaxDecimalPlaces);
}

std::weak_ordering operator<=>(Decimal a, Decimal b)
{
    if (a._isNegative != b._isNegative)
        return b._isNegative <=> a._isNegative;
    Decimal::Align(a, b);
    return a._isNegative ? b._digits <=> a._digits : a._digits <=> b._digits;
}

void ArchiveValue(Archive& archive, Decimal& value)
{
    Json number = archive.IsReading() ? Json() : Json::Parse(value.ToString());
    archive.Value(number);
    if (!archive.IsReading())
        return;
    const std::optional<Decimal> read = number.IsNumber() ? Decimal::TryParse(number.NumberText()) : std::nullopt;
    if (!read)
        archive.FailExpecting("a decimal number");
    value = *read;
}
