#pragma once

#include <cstdint>
#include <optional>
#include <string>
#include <string_view>

class Json;

// How single values look in a JSON text.
namespace JsonText
{
// Appends the text in quotes, with its special characters escaped.
void AppendText(std::string& out, std::string_view text);

// Appends a number so that it reads back as the same value. NaN and infinity are errors.
void AppendNumber(std::string& out, double value);
void AppendNumber(std::string& out, float value);
void AppendNumber(std::string& out, int64_t value);

// A whole number in any notation (5, 5.0, 5e0); nothing when it has a fraction or is too large.
std::optional<int64_t> WholeNumber(std::string_view text);
std::optional<double> Real(std::string_view text);

// How an error message names a value: a list or an object by its kind, anything else by its text, which is shortened if
// necessary.
std::string Describe(const Json& value);
}
