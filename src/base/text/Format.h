#pragma once

#include <concepts>
#include <cstdint>
#include <span>
#include <string>
#include <string_view>
#include <type_traits>

// The text of a value in the given format. Another type defines its own FormatValue(const T&, std::string_view form).
std::string FormatValue(bool value, std::string_view form);
std::string FormatValue(int64_t value, std::string_view form);
std::string FormatValue(float value, std::string_view form);
std::string FormatValue(double value, std::string_view form);
std::string FormatValue(std::string_view value, std::string_view form);

// Any value that a format text can show.
class FormatArgument
{
public:
    template <class T>
    FormatArgument(const T& value) : _value(&value),
                                     _write(&Write<T>)
    {
    }

    std::string Text(std::string_view form) const { return _write(_value, form); }

private:
    template <class T>
    static std::string Write(const void* value, std::string_view form)
    {
        const T& typed = *static_cast<const T*>(value);
        if constexpr (std::is_convertible_v<const T&, std::string_view>)
            return FormatValue(std::string_view(typed), form);
        else if constexpr (std::integral<T> && !std::same_as<T, bool>)
            return FormatValue(int64_t(typed), form);
        else if constexpr (requires { NamesOf(typed).Name(int(typed)); })
            return NamesOf(typed).Name(int(typed));
        else
            return FormatValue(typed, form);
    }

    const void* _value;
    std::string (*_write)(const void*, std::string_view);
};

std::string FormatList(std::string_view format, std::span<const FormatArgument> arguments);

// Fills in the placeholders of a text, in the same way for all languages: Format("{0} of {1:d2}, {2:0.00}, {2:F3}", …).
// Doubled braces stand for single ones; a placeholder without an argument is an error.
template <class... Arguments>
std::string Format(std::string_view format, const Arguments&... arguments)
{
    if constexpr (sizeof...(Arguments) == 0)
        return FormatList(format, {});
    else
    {
        const FormatArgument list[] = {arguments...};
        return FormatList(format, list);
    }
}
