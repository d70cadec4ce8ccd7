#include "game/player/SavedForm.h"

#include "base/dates/TimeZone.h"
#include "base/errors/Errors.h"

#include <charconv>

DateTime SavedForm::ReadDate(const std::string& text, DateTime defaultValue)
{
    if (text.empty())
        return defaultValue;
    int64_t packed = 0;
    const auto [end, error] = std::from_chars(text.data(), text.data() + text.size(), packed);
    if (error != std::errc() || end != text.data() + text.size())
        throw FormatError("no saved date");
    return DateTime::FromBinary(packed, DeviceTimeZone());
}

std::string SavedForm::DateToText(DateTime date)
{
    return std::to_string(date.ToBinary(DeviceTimeZone()));
}
