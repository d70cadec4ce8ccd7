#pragma once

#include "base/text/Format.h"

#include <concepts>
#include <cstddef>
#include <optional>
#include <string>
#include <string_view>
#include <type_traits>

// The text of any value for a log. Null pointers and empty options are absent, lists show their items.
class LogValue
{
public:
    template <class T>
        requires(!std::same_as<T, LogValue>)
    LogValue(const T& value)
    {
        Read(value);
    }

    bool IsAbsent() const { return _isAbsent; }
    const std::string& Text() const { return _text; }

    // The number of items of a list or map.
    std::optional<size_t> Count() const { return _count; }

private:
    template <class T>
    void Read(const T& value)
    {
        if constexpr (std::is_null_pointer_v<T>)
            _isAbsent = true;
        else if constexpr (std::is_array_v<T>)
            _text = std::string_view(value);
        else if constexpr (requires { value ? *value : *value; })
        {
            _isAbsent = !value;
            if constexpr (std::is_convertible_v<T, const char*>)
                _text = value ? value : "";
            else if (value)
                Read(*value);
        }
        else if constexpr (std::is_convertible_v<const T&, std::string_view>)
            _text = std::string_view(value);
        else if constexpr (requires { value.begin() != value.end(); })
            ReadItems(value);
        else if constexpr (requires { value.first, value.second; })
            _text = LogValue(value.first)._text + ": " + LogValue(value.second)._text;
        else
            _text = FormatArgument(value).Text("");
    }

    template <class T>
    void ReadItems(const T& items)
    {
        size_t count = 0;
        for (const auto& item : items)
            _text += (count++ ? ", " : "[") + LogValue(item)._text;
        _text += count ? "]" : "[]";
        _count = count;
    }

    std::string _text;
    std::optional<size_t> _count;
    bool _isAbsent = false;
};
